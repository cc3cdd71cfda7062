namespace VessarkQV.Game;

/// <summary>Something that the player can buy with experience.</summary>
/// <param name="HoldWords">Toast after a press that was too short.</param>
/// <param name="NeedWords">Toast when the player lacks the experience.</param>
sealed record Offer(int Price, bool Affordable, string HoldWords, string NeedWords, Action Buy);
