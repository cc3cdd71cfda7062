using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The language that the player's system speaks. .NET does not tell: the program runs without culture data.</summary>
static class SystemLanguage
{
    public static Language Read()
    {
        if (OperatingSystem.IsWindows()) return Of(GetUserDefaultUILanguage());
        foreach (string name in (string[])["LANGUAGE", "LC_ALL", "LC_MESSAGES", "LANG"])
            if (Environment.GetEnvironmentVariable(name) is { Length: > 0 } locale) return Of(locale);
        return Language.Other;
    }

    /// <param name="locale">As in "zh_TW.UTF-8", "zh-Hans" or, the first one counts, "zh_HK:en".</param>
    internal static Language Of(string locale)
    {
        string name = locale.Split(':', '.')[0].ToLowerInvariant();
        if (!name.StartsWith("zh")) return Language.Other;
        string[] parts = name.Split('_', '-', '@');
        if (parts.Contains("hans")) return Language.SimplifiedChinese;
        if (parts.Any(part => part is "hant" or "tw" or "hk" or "mo")) return Language.TraditionalChinese;
        return parts.Any(part => part is "cn" or "sg") ? Language.SimplifiedChinese : Language.Chinese;
    }

    /// <summary>The low ten bits name the language, the others the region.</summary>
    static Language Of(ushort windowsId) => windowsId switch
    {
        0x0004 or 0x0804 or 0x1004 => Language.SimplifiedChinese,
        0x0404 or 0x0C04 or 0x1404 or 0x7C04 => Language.TraditionalChinese,
        _ => Language.Other,
    };

    [DllImport("kernel32.dll")]
    static extern ushort GetUserDefaultUILanguage();
}
