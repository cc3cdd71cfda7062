namespace VessarkQV.Game;

/// <summary>Signs that every page needs: painted ones where there are any.</summary>
static class DrawnArt
{
    /// <summary>What costs experience is behind this.</summary>
    public static void SetGateBadge(Element element) => QVCampaignArt.Badge(element, "lock");

    /// <summary>One place for each star, on top of each other: only that of the last one earned is shown.</summary>
    public static void SetAward(IReadOnlyList<Element> slots, int stars)
    {
        int last = Math.Min(stars, slots.Count) - 1;
        for (int i = 0; i < slots.Count; i++)
            if (slots[i].Shown = i == last) SetStar(slots[i], i, earned: true);
    }

    public static void SetStar(Element element, int slot, bool earned) =>
        QVCampaignArt.Badge(element, slot > 0 ? "corona_triumphalis" : "corona_muralis", earned ? Color.White : Palette.CoronaUnearned);
}
