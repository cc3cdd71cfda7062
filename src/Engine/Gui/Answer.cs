namespace Engine;

/// <summary>A control that answers the pointer, the same in every frame: controls have no objects of their own.</summary>
/// <param name="Number">Counted among those of its kind, so that a button more or less takes no field's caret away.</param>
internal readonly record struct ControlId(Pane? Pane, ControlKind Kind, int Number);

/// <summary>What the pointer does with a control.</summary>
/// <param name="Held">It was pressed and not released yet, wherever the pointer is.</param>
internal readonly record struct Answer(bool Hover, bool Held, bool Clicked);
