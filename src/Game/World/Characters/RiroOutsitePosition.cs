using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Where idols wait outside the academy.</summary>
public class RiroOutsitePosition : Component
{
    public Vector3 Position => Object.WorldPosition;
}
