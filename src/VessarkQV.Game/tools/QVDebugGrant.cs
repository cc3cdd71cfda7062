namespace VessarkQV.Game;

/// <summary>The key that gives developers gold or experience.</summary>
public static class QVDebugGrant
{
    public const int Amount = 1000;

    public static bool Pressed => Input.KeyDown(Key.KeypadPlus) || Input.KeyDown(Key.Equal) || Input.KeyDown(Key.Plus);
}
