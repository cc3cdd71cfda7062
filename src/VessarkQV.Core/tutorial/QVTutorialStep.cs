namespace VessarkQV.Core;

/// <summary>What a lesson asks for. The gameplay log writes these names.</summary>
public enum QVTutorialStep
{
    None,
    PlaceHouse,
    PlaceArrows,
    Launch,

    /// <summary>No lesson has this step.</summary>
    MoreHouses,
    MoreArrows,
    ReadNightRule,
    PlaceBrazier,

    /// <summary>No lesson has this step.</summary>
    CoverBrazier,
    PlaceCatapultOnShelf,
    LookCloser,
    LookAround,
    PlaceNightHouse,
    PlaceNightHouseLeft,
    PlaceNightArrows,
    FitLevy,
}
