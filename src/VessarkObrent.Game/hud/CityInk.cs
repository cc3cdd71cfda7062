/*
 * Shared colours of the HUD; for alarms CityText takes TxtRed if its ink's green exceeds 0.5,
 * otherwise the darker RedInk.
 */
namespace VessarkObrent.Game;

/// <summary>The colours of the HUD's texts and notes.</summary>
static class CityInk
{
    public static readonly Color
        TxtGold = new(1, 0.85f, 0.35f), TxtRed = new(1, 0.42f, 0.38f), TxtFarm = new(0.55f, 0.86f, 0.45f),
        RedInk = new(0.72f, 0.13f, 0.12f),
        UiInk = new(0.09f, 0.09f, 0.20f), UiMuted = new(0.34f, 0.27f, 0.34f), Cream = new(1, 0.94f, 0.78f),
        Paper = new(0.965f, 0.922f, 0.824f);
}
