namespace Atelier;

/// <summary>Things that stand on the boards and do nothing: all but the fence on the lower edge of the cells that they fill.</summary>
static class PropPictures
{
    public static IEnumerable<Picture> All =>
    [
        Prop("rock_1x1", 1, 85, cutout => Rocks.Add(cutout, 1), canvas => Rocks.PaintShadow(canvas, 1)),
        Prop("rock_2x2", 2, 166, cutout => Rocks.Add(cutout, 2), canvas => Rocks.PaintShadow(canvas, 2)),
        Prop("grain_stack_1x1", 1, 93, Farm.AddSheaves, canvas => canvas.Shadow(4, -20, 42, 17)),
        Prop("grape_trellis_2x1", 2, 98, Farm.AddTrellis, canvas => canvas.Shadow(4, -20, 90, 16)),
        Prop("aqueduct_4x1", 4, 167, Aqueduct.AddTo, Aqueduct.PaintShadow),
        Farm.Fence,
        Torch.Still,
        .. Torch.Burning,
        .. Bridge.All,
        LandingSign.Picture,
    ];

    /// <param name="cells">That it is wide.</param>
    /// <param name="height">Of the picture, in hundredths of a cell.</param>
    static Picture Prop(string name, int cells, float height, Action<Cutout> add, Action<SKCanvas> paintShadow) =>
        Picture.OfThing("VessarkQVArt/Props/prop_" + name, new SKRect(-50 * cells, -height, 50 * cells, 0), canvas =>
        {
            paintShadow(canvas);
            Cutout cutout = new(3.1f, 1.5f);
            add(cutout);
            cutout.Paint(canvas);
        });
}
