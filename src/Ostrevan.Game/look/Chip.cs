/*
 * Shows by colour alone whether it is the chosen one. It does not tell the other chips, so its
 * holder has to clear the old choice.
 */
namespace Ostrevan.Game;

/// <summary>A button in a group of which one is chosen.</summary>
sealed class Chip : Card
{
    readonly Color resting;
    readonly Caption label;

    public Chip(string name, string text, float fontSize, float radius, Color resting) : base(name, radius, resting)
    {
        this.resting = resting;
        // Card has just let presses through, which a button must undo.
        TakesPointer = true;
        Tints = new Tints();
        label = new Caption("L", fontSize, Palette.INK) { Text = text, Pin = Pin.Whole() };
        Children = [label];
    }

    public bool Chosen
    {
        set
        {
            Style.Fill = value ? Palette.RED : resting;
            label.Style.TextColor = value ? Palette.CREAM : Palette.INK;
        }
    }
}
