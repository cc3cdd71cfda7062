namespace Engine;

/// <summary>A control that answers the pointer, the same in every frame: controls have no objects of their own.</summary>
/// <param name="Number">Counts the controls of one kind, so that a new button does not take the caret from a field.</param>
readonly record struct ControlId(Pane? Pane, ControlKind Kind, int Number);

/// <summary>What the pointer does with a control.</summary>
/// <param name="Held">It was pressed and not released yet, wherever the pointer is.</param>
readonly record struct Answer(bool Hover, bool Held, bool Clicked);
