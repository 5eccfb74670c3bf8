using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// What hides the people on a piece. It is drawn only while somebody is there: the piece's own strips show the same, each
/// at its own depth among the neighbours.
/// </summary>
internal sealed class PeopleCover(List<SceneObject> seats) : SpriteRenderer
{
    protected override void Draw(Painter painter)
    {
        foreach (var seat in seats)
        {
            if (seat.Children.Count == 0) continue;
            base.Draw(painter);
            return;
        }
    }
}
