using static Atelier.Shape;

namespace Atelier;

// The figure's parts, each inked on its own. The far side gets no light.
public sealed partial class Puppet
{
    /// <summary>A soft sack with a skirt, round the hip.</summary>
    void AddBody(Cutout cutout)
    {
        float chest = Chest / 2, waist = Waist / 2, top = -Torso;
        Shape body = Blob(-chest * 0.72f, top, chest * 0.66f, top, chest, top + 7, waist * 1.02f, -4, waist * 1.12f, Skirt,
            0, Skirt + 2.5f, -waist * 1.12f, Skirt, -waist * 1.02f, -4, -chest, top + 7);
        cutout.Add(body, Cloth, 2, 6, inside: canvas =>
        {
            if (OnChest != null) canvas.At(0, top, OnChest);
            if (!HasBelt) return;
            canvas.Pen(Curve(-waist * 1.3f, -5, 0, -2.2f, waist * 1.3f, -6), Palette.Leather.Dark, 5.5f);
            canvas.Fill(RoundBox(-1, -6.5f, 8, 7, 2), Palette.Gold.Base);
        });
        if (OverChest != null) cutout.At(0, top, () => OverChest(cutout));
    }

    void AddHead(Cutout cutout)
    {
        BehindHead?.Invoke(cutout);
        Shape skull = Blob(-0.55f, -0.86f, 0.5f, -0.88f, 0.97f, -0.2f, 0.9f, 0.42f,
            0.42f, 0.88f, -0.42f, 0.84f, -0.94f, 0.35f, -0.96f, -0.25f);
        cutout.Add(skull.Scale(Head, Head), Skin, 0, Head * 0.24f);
        cutout.Add(Oval(-Head * 0.62f, Head * 0.14f, Head * 0.2f, Head * 0.25f), Skin, 0, 1.6f);
        Face?.Invoke(cutout);
        Hat?.Invoke(cutout);
    }

    void AddArm(Cutout cutout, SKPoint shoulder, Limb arm, Action<Cutout>? inHand, bool far)
    {
        (SKPoint elbow, SKPoint hand) = Joints(shoulder, arm, ArmBone);
        float light = far ? 0 : 1.2f, shade = far ? 5 : 3;
        if (inHand != null) cutout.At(hand.X, hand.Y, () => inHand(cutout));

        cutout.Add(Curve([shoulder, elbow, hand]).Tube(ArmWidth, ArmWidth * 0.86f), BareArms ? Skin : Sleeve, light, shade);
        if (BareArms) cutout.Add(Piece(shoulder, elbow, 0, 0.62f).Tube(ArmWidth + 3, ArmWidth + 3.5f), Sleeve, light, shade);
        if (Cuff is { } cuff) cutout.Add(Piece(elbow, hand, 0.3f, 0.72f).Tube(ArmWidth * 1.12f, ArmWidth * 1.2f), cuff, 1.4f, 2.4f);
        cutout.Add(Oval(hand.X, hand.Y, Hand, Hand), Skin, light, far ? 4 : 2.4f, inside: canvas =>
        {
            // Only a large hand shows its fingers.
            for (int finger = -1; Hand >= 7 && finger <= 1; finger++)
            {
                Shape gap = Line(hand.X + 1 + finger, hand.Y + finger * 3.2f, hand.X + Hand, hand.Y + finger * 3.4f - 0.6f);
                canvas.Pen(gap, Skin.Dark, 1.3f);
            }
        });
    }

    void AddLeg(Cutout cutout, SKPoint hip, Limb leg, bool far)
    {
        (SKPoint knee, SKPoint ankle) = LegJoints(hip, leg);
        float light = far ? 0 : 1.2f;
        cutout.Add(Curve([hip, knee, ankle]).Tube(LegWidth * 1.08f, LegWidth * 0.9f), Legs, light, far ? 6 : 3.2f);

        // The heel lifts when the shin lies back.
        float toe = Math.Clamp((leg.Upper - leg.Bend) * 0.75f, -50, 14);
        Shape boot = Blob(-5.4f, -5, 4.2f, -5, 6.6f, -1.4f, 11.2f, 0, 11.4f, 4.2f, 2, 4.6f, -5.6f, 4.4f, -6.2f, 0);
        cutout.At(ankle.X, ankle.Y, () => cutout.Add(boot, Boots, light, far ? 5 : 2.6f), -toe);
    }

    static Shape Piece(SKPoint from, SKPoint to, float start, float end) =>
        new([Between(from, to, start), Between(from, to, end)], closed: false);
}
