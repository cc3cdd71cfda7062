using System.Text.Json;

namespace Tamsorel.Core;

/// <summary>What of a game survives a restart, as text. Cycles under way and the game's speed do not.</summary>
public static class TamsSave
{
    /// <summary>The saved record. Fields that a text lacks count as given here.</summary>
    public sealed class SaveData
    {
        public double money;
        public double totalEarned;
        public string mult = "1";
        public bool drawerOpen = true;
        public BizSave[] biz = [];
    }

    public sealed class BizSave
    {
        public int lvl;
        public bool manager;
    }

    public static string ToJson(TamsState state) => Json.Write(new SaveData
    {
        money = state.money,
        totalEarned = state.totalEarned,
        mult = state.mult,
        drawerOpen = state.drawerOpen,
        biz = Array.ConvertAll(state.biz, biz => new BizSave { lvl = biz.lvl, manager = biz.manager }),
    });

    /// <summary>Lays a saved text over a new game. False: the text is no save, and the game stays new.</summary>
    public static bool Apply(string? text, TamsState state)
    {
        if (string.IsNullOrEmpty(text)) return true;
        SaveData? saved;
        try
        {
            saved = Json.Read<SaveData>(text);
        }
        catch (JsonException)
        {
            return false;
        }

        // Infinite money would buy endless levels and then become NaN.
        if (saved == null || !double.IsFinite(saved.money) || !double.IsFinite(saved.totalEarned)) return false;
        if (Array.IndexOf(saved.biz, null) >= 0) return false;

        state.money = saved.money;
        state.totalEarned = saved.totalEarned;
        state.mult = Array.IndexOf(TamsState.Quantities, saved.mult) >= 0 ? saved.mult : "1";
        state.drawerOpen = saved.drawerOpen;
        for (int i = 0; i < Math.Min(saved.biz.Length, state.biz.Length); i++)
            state.biz[i] = new BizState { lvl = Math.Max(0, saved.biz[i].lvl), manager = saved.biz[i].manager };
        return true;
    }
}
