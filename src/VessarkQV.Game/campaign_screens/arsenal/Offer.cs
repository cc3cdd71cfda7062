namespace VessarkQV.Game;

/// <summary>Something that the player could have for experience.</summary>
/// <param name="HoldWords">What to do, for whoever lets go too early.</param>
/// <param name="NeedWords">How much is missing, for whoever cannot pay.</param>
sealed record Offer(int Price, bool Affordable, string HoldWords, string NeedWords, Action Buy);
