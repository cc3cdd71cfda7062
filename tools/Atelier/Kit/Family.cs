namespace Atelier;

/// <summary>The pictures that one folder of this project paints. They are painted again when that folder or the kit has changed.</summary>
/// <param name="Name">Of the folder.</param>
/// <param name="Uses">Other folders whose painters it calls.</param>
public sealed record Family(string Name, IEnumerable<Picture> Pictures, params string[] Uses);
