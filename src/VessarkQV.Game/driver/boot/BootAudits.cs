using System.Collections;

namespace VessarkQV.Game;

/// <summary>Prepares the screen for captures.</summary>
sealed class BootAudits(BootSwitches asked, QVGame game)
{
    /// <summary>Frames until the camera has arrived and the effects of building are over.</summary>
    const int SettlingFrames = 90;

    /// <summary>The battle waits meanwhile, so that pictures show the moment that was asked for.</summary>
    public IEnumerator Settle()
    {
        if (!QVDevCaptureShot.IsRequested) yield break;
        // A sequence of a page starts at once, to show how its rows come in.
        if (StagedScreen.HasPage ? QVDevCaptureShot.RequestedPath != null : asked.DirectLevel != null)
        {
            float speed = game.DevSpeed;
            game.DevSpeed = 1e-6f; // At 0 the HUD would show a pause.
            for (int i = 0; i < SettlingFrames; i++) yield return null;
            game.DevSpeed = speed;
        }
        if (QVDevCaptureShot.RequestedPath != null) game.UserSpeed = QVDevCaptureShot.SimSpeed(App.Args) ?? game.UserSpeed;
    }
}
