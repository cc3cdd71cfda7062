/*
 * Input finds a finger's record by Id and replaces it whole.
 */
namespace Engine;

/// <summary>
/// A resting finger is Moved too, from its second frame.
/// </summary>
public enum TouchPhase { Began, Moved, Ended, Cancelled }

public readonly record struct Touch(int Id, Vector2 Position, TouchPhase Phase);
