namespace Tamsorel.Game;

// The fifteen colours of the screen. There are no others but black, under texts on the map and behind the developer panel.
partial class TamsGameController
{
    static readonly Color BgWorld = Color.Parse("#22252b");
    static readonly Color BgPanel = Color.Parse("#2e323a");
    static readonly Color BgPanel2 = Color.Parse("#3a3f49");
    static readonly Color BlockIdle = Color.Parse("#4a505c");
    static readonly Color BlockActive = Color.Parse("#7b8496");
    static readonly Color BlockUnbuilt = Color.Parse("#33363c");
    static readonly Color FillBar = Color.Parse("#aab3c5");
    static readonly Color TxtMain = Color.Parse("#e8eaf0");
    static readonly Color TxtDim = Color.Parse("#9aa3b2");
    static readonly Color BtnOn = Color.Parse("#5a6274");
    static readonly Color BtnOff = Color.Parse("#33363e");
    static readonly Color SegOn = Color.Parse("#c5cede");
    static readonly Color AvatarMgr = Color.Parse("#c5cede");
    static readonly Color AvatarRun = Color.Parse("#8a93a5");
    static readonly Color AvatarIdle = Color.Parse("#454a55");
}
