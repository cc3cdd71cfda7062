namespace VessarkObrent.Core;

/// <summary>A tower's shot, from its middle to where the target stood.</summary>
public readonly record struct Shot2(double fromX, double fromY, double toX, double toY, BKind towerKind);

/// <summary>A blow on a building. The damage may be more than it had left.</summary>
public readonly record struct BuildingHit2(Building2 building, double damage);
