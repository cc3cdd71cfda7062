/*
 * Sorts controls for layout and input.
 */
namespace Engine;

/// <summary>
/// None stays zero, so a cleared focus never reads as Field.
/// </summary>
enum ControlKind { None, Area, Row, Scroll, Gap, Spring, Label, Button, Toggle, Slider, Field, Text, Box, Grip }
