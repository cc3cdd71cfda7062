using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// A jointed figure in three-quarter view that walks to the right: proportions, clothes, and what it carries. The near side is the
/// viewer's. In hundredths of a cell; (0, 0) lies between the feet.
/// </summary>
public sealed partial class Puppet
{
    // Legs.
    public float LegBone = 10.5f, LegWidth = 10, HipWidth = 5.5f;

    // Body.
    public float Chest = 33, Waist = 31, Torso = 27, Skirt = 6;
    public float ArmBone = 10.5f, ArmWidth = 8.5f, Hand = 5.2f;

    /// <summary>The neck is counted from the shoulders to the middle of the head.</summary>
    public float Head = 19, Neck = 13;

    public Tone Skin = Palette.Skin, Cloth = Palette.Iron, Sleeve = Palette.Iron, Legs = Palette.DarkWood, Boots = Palette.Leather;
    public Tone? Cuff;
    public bool BareArms = true, HasBelt = true;

    /// <summary>Painted on the body and never beyond it; (0, 0) is the collar.</summary>
    public Action<SKCanvas>? OnChest;

    // What is added round the middle of the head, back to front.
    public Action<Cutout>? BehindHead, Face, Hat;

    /// <summary>Behind everything, round the collar: a cloak.</summary>
    public Action<Cutout>? Back;

    /// <summary>Over the body and under the head, round the collar: a fur.</summary>
    public Action<Cutout>? OverChest;

    /// <summary>Over body and head, under the near arm, round the hip.</summary>
    public Action<Cutout>? Front;

    // What the hands hold, round the hand. What the far one holds hides the body, unless it lies behind.
    public Action<Cutout>? InNearHand, InFarHand, BehindFarHand;

    /// <summary>The hip is put where the lower foot touches the ground: so the figure bobs and has weight.</summary>
    public void AddTo(Cutout cutout, Pose pose)
    {
        const float sole = 4.2f;
        float lowest = MathF.Max(LegJoints(default, pose.NearLeg).End.Y, LegJoints(default, pose.FarLeg).End.Y);
        float hip = -lowest - sole, collar = hip - Torso;
        SKPoint nearShoulder = OnBody(-Chest * 0.43f, collar + 6), farShoulder = OnBody(Chest * 0.42f, collar + 5);
        SKPoint head = OnBody(3, collar - Neck);
        Limb nearArm = Leaning(pose.NearArm), farArm = Leaning(pose.FarArm);

        if (Back != null) Add(OnBody(0, collar + 4), pose.Lean, Back);
        AddArm(cutout, farShoulder, farArm, BehindFarHand, far: true);
        AddLeg(cutout, new SKPoint(HipWidth, hip - 2.5f), pose.FarLeg, far: true);
        AddLeg(cutout, new SKPoint(-HipWidth, hip), pose.NearLeg, far: false);
        Add(new SKPoint(0, hip), pose.Lean, AddBody);
        Add(head, pose.Lean * 0.4f + pose.Nod, AddHead);
        if (Front != null) Add(new SKPoint(0, hip), pose.Lean, Front);
        if (InFarHand != null) Add(Joints(farShoulder, farArm, ArmBone).End, 0, InFarHand);
        AddArm(cutout, nearShoulder, nearArm, InNearHand, far: false);

        SKPoint OnBody(float x, float y) => SKMatrix.CreateRotationDegrees(pose.Lean, 0, hip).MapPoint(x, y);
        Limb Leaning(Limb arm) => arm with { Upper = arm.Upper + pose.Lean * 0.5f };
        void Add(SKPoint at, float turn, Action<Cutout> part) => cutout.At(at.X, at.Y, () => part(cutout), turn);
    }

    /// <summary>Where knee and ankle are.</summary>
    (SKPoint Middle, SKPoint End) LegJoints(SKPoint hip, Limb leg) => Joints(hip, leg with { Bend = -leg.Bend }, LegBone);

    static (SKPoint Middle, SKPoint End) Joints(SKPoint from, Limb limb, float bone)
    {
        SKPoint middle = Along(from, limb.Upper, bone);
        return (middle, Along(middle, limb.Upper + limb.Bend, bone));
    }

    /// <summary>0 degrees hang down.</summary>
    static SKPoint Along(SKPoint from, float degrees, float length) => OnOval(from.X, from.Y, length, length, 90 - degrees);
}
