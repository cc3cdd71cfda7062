namespace Engine;

/// <summary>What all controls from now on have in common. Every callback starts with these values.</summary>
struct GuiSettings()
{
    public float Scale = 1, FontSize = 12;
    public Font Font = Font.Default;
}
