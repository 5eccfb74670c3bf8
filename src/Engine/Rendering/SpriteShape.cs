using System.Numerics;

namespace Encore.Engine;

/// <summary>Triangles that take the place of a sprite's rectangle.</summary>
/// <param name="Points">Corners, from (0, 0) at the picture's lower left to (1, 1) at its upper right.</param>
/// <param name="Triangles">Three indices into the points for each triangle.</param>
public sealed record SpriteShape(Vector2[] Points, ushort[] Triangles);
