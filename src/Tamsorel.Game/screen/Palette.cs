namespace Tamsorel.Game;

/// <summary>The colours of the screen. There are no others but black, under texts on the map and behind the developer panel.</summary>
static class Palette
{
    public static readonly Color
        BgWorld = Color.Parse("#22252b"), BgPanel = Color.Parse("#2e323a"), BgPanel2 = Color.Parse("#3a3f49"),
        BlockIdle = Color.Parse("#4a505c"), BlockActive = Color.Parse("#7b8496"), BlockUnbuilt = Color.Parse("#33363c"),
        FillBar = Color.Parse("#aab3c5"), TxtMain = Color.Parse("#e8eaf0"), TxtDim = Color.Parse("#9aa3b2"),
        BtnOn = Color.Parse("#5a6274"), BtnOff = Color.Parse("#33363e"), SegOn = Color.Parse("#c5cede"),
        AvatarMgr = Color.Parse("#c5cede"), AvatarRun = Color.Parse("#8a93a5"), AvatarIdle = Color.Parse("#454a55");
}
