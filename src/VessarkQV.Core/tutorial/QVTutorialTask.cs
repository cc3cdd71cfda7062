namespace VessarkQV.Core;

/// <summary>A line of a lesson's task list, for steps that want several things at once.</summary>
public readonly record struct QVTutorialTask(string TextId, int Have, int Want, int Slot)
{
    public bool Done => Have >= Want;
}
