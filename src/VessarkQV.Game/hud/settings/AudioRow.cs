/*
 * Joins a switch, a caption, a slider and a percentage for either music or effects, as the
 * constructor's flag decides. Volumes and off states live in QVAudio and not here: the controls
 * write to it and then call Refresh, which reads them back into the widgets. The constructor
 * neither places the row nor reads the volume, so the owner has to call PlaceAudioRow and Refresh.
 */
namespace VessarkQV.Game;

/// <summary>How loud music or effects are: a switch, a slider and the number.</summary>
sealed class AudioRow : Element
{
    static readonly Color grey = new(0.44f, 0.49f, 0.53f), gold = new(232 / 255f, 187 / 255f, 69 / 255f);

    readonly bool music;
    readonly SizedLabel caption, percent;
    readonly Button toggle;
    readonly AudioBadge badge;
    readonly Slider slider = new() { High = 100 };
    readonly Element fill = new() { Name = "AudioTrackFill", TakesPointer = false };

    public AudioRow(bool music)
    {
        this.music = music;
        string name = music ? "AudioMusic" : "AudioEffects";
        Name = name + "Row";
        caption = new SizedLabel(name + "Label", 32) { Words = () => QVLoc.T(music ? "ui.audioMusic" : "ui.audioEffects") };
        percent = new SizedLabel(name + "Percent", 28);
        caption.Style.TextAlign = Align.Left;
        percent.Style.TextAlign = Align.Right;
        caption.Style.TextColor = percent.Style.TextColor = Palette.TxtInk;
        badge = new AudioBadge(music);
        toggle = new Button(Toggle) { Name = name + "Toggle", Children = [badge] };
        toggle.On(Pointing.Down, _ => badge.Pressed = true);
        // A press can also end by leaving the button or by being lost. Listening to Up alone could
        // leave the badge drawn as pressed.
        foreach (Pointing end in (Pointing[])[Pointing.Up, Pointing.Lost, Pointing.Leave]) toggle.On(end, _ => badge.Pressed = false);
        slider.Name = name + "Slider";
        Style thumb = slider.Thumb.Style;
        thumb.Width = 38;
        thumb.Height = 38;
        thumb.Radius = 19;
        thumb.Border = 3;
        thumb.BorderColor = Palette.TxtInk;
        slider.Track.Style.Height = 8;
        slider.Track.Style.Fill = new Color(0.55f, 0.51f, 0.41f);
        slider.Track.Add(fill);
        slider.Changed += value =>
        {
            // The slider runs to 100 while QVAudio takes a fraction: 45 is passed on as 0.45, and
            // Refresh multiplies it by 100 again.
            QVAudio.SetVolume(music, value / 100);
            Refresh();
        };
        // Volumes are stored once at the release and not at each step of a drag. The effects row
        // also plays a sound then, so the new loudness can be heard.
        slider.On(Pointing.Up, _ =>
        {
            QVAudio.SaveVolumes();
            if (!music) QVAudio.PlayReview("button");
        });
        Children = [caption, toggle, slider, percent];
        if (music) return;
        // A line between the volumes and the buttons below.
        Style.Border = new(Bottom: 2);
        Style.BorderColor = new Color(0.2f, 0.18f, 0.14f, 0.3f);
    }

    bool IsOff => music ? QVAudio.MusicOff : QVAudio.EffectsOff;

    public void PlaceAudioRow(float x, float y, float w, float h)
    {
        const float LeastTouch = 132;
        // The touch area may be larger than the painted badge. In a row of 500 by 100, size is 90,
        // touch 132 and inset 21. The toggle starts 21 further left and the badge sits 21 inside
        // it, so the picture stays at 0.21 of the width while the touch area reaches 16 beyond the
        // row above and below.
        float size = Math.Min(0.19f * w, 0.9f * h), touch = Math.Max(size, LeastTouch), inset = (touch - size) / 2;
        Pin = Pin.FromTop(x, y, w, h);
        caption.Pin = Pin.FromTop(0, 0, 0.19f * w, h);
        toggle.Pin = Pin.FromTop(0.21f * w - inset, (h - touch) / 2, touch, touch);
        badge.Pin = Pin.FromTop(inset, inset, size, size);
        slider.Pin = Pin.FromTop(0.43f * w, 0, 0.38f * w, h);
        percent.Pin = Pin.FromTop(0.83f * w, 0, 0.17f * w, h);
    }

    public void Refresh()
    {
        float volume = (music ? QVAudio.MusicVolume : QVAudio.EffectsVolume) * 100;
        // Must stay silent: the Changed handler itself ends in Refresh, so raising it here would
        // write the volume back and refresh again.
        slider.SetSilently(volume);
        slider.Enabled = !IsOff;
        badge.IsOff = IsOff;
        percent.Text = $"{MathF.Round(volume)}%";
        fill.Pin = Pin.Part(0, 0, volume / 100, 1);
        fill.Style.Fill = IsOff ? grey : QVInkChrome.Teal;
        slider.Thumb.Style.Fill = IsOff ? grey : gold;
        toggle.Tooltip = QVLoc.T(music ? "ui.audioMusicToggle" : "ui.audioEffectsToggle");
    }

    public override void Reword()
    {
        base.Reword();
        Refresh();
    }

    void Toggle()
    {
        QVAudio.ToggleSound(music ? "musicOff" : "effectsOff");
        Refresh();
    }
}
