namespace Atelier;

/// <summary>
/// The frame round a battle: bars, badges, buttons. Painted in units of the interface, of which 1080 go across the screen.
/// </summary>
static class HudPictures
{
    public static IEnumerable<Picture> All =>
    [
        Bands.TopBar, Bands.Console, Bands.Plinth, Bands.Curtain,
        Crest.Picture, PurseBadge.Picture, Coins.Pile, Coins.Flip,
        LifeBar.Track, LifeBar.Cells, LifeBar.Frame,
        RoundButtons.Play(false), RoundButtons.Play(true), RoundButtons.Pause(false), RoundButtons.Pause(true),
        RoundButtons.Speed("ui_speed", Livery.Blue), RoundButtons.Speed("ui_speed_on", Livery.Gold),
        RoundButtons.Speed("ui_speed_pressed", Livery.Blue, pressed: true),
        MenuShield.Picture(false), MenuShield.Picture(true),
        Slots.Picture("coral", Livery.Coral), Slots.Picture("teal", Livery.Teal), Slots.Picture("gold", Livery.Gold),
        StatusIcons.Night, StatusIcons.Rain, StatusIcons.Ship,
        Rails.Edge(false), Rails.Edge(true), Rails.Corner(false), Rails.Corner(true), Rails.Medallion,
    ];

    /// <summary>Pixels per unit of everything that belongs to the top bar.</summary>
    public const float TopBar = 1451 / 1080f;

    /// <summary>One plate or icon below "VessarkQVArt/UI".</summary>
    /// <param name="scale">Pixels per unit.</param>
    public static Picture Plate(string name, int width, int height, float scale, Action<Cutout> add, float line = 5) =>
        new("VessarkQVArt/UI/" + name, width, height, canvas =>
        {
            canvas.Scale(scale);
            Cutout plate = Cutout.OfPlates(line);
            add(plate);
            plate.Paint(canvas);
        });
}
