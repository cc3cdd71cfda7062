namespace VessarkQV.Core;

/// <summary>Where the privacy policy can be read.</summary>
public static class QVPrivacyPolicy
{
    /// <summary>The publisher's site, with a "/" at its end. Empty: there is none yet, and nothing to open.</summary>
    public static readonly string Origin = "";

    public static string ForThisBuild => Url(android: true, QVLoc.Lang);

    public static string Url(bool android, string lang)
    {
        string language = lang switch { "zh-CN" => "-zh", "zh-TW" => "-tw", _ => "" };
        return $"{Origin}{(android ? "android" : "ios")}{language}/";
    }
}
