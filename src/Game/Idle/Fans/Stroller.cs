using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>A visitor in the background who goes round and round, and stops now and then to listen.</summary>
internal sealed class Stroller : FanBaseController
{
    /// <summary>Smaller than the fans in front.</summary>
    private const float Size = 0.72f;

    public required Vector2[] Way { get; init; }

    public static SceneObject Declare(Vector2[] way)
    {
        var stroller = FanFigures.Walker("Stroller", Size, body => new Stroller { dressCharacter = body, visualDatas = FanFigures.Outfits, Way = way, Speed = 0.7f });
        stroller.Position = new(way[0], 0);
        return stroller;
    }

    protected override void OnStart() => Listen(0);

    private void Listen(int stop)
    {
        PlayAnimation(ZTGameManager.ConcertManager.ConcertEnabled ? "Fan_Vibing" : Standing);
        var next = (stop + 1) % Way.Length;
        Delay(() =>
        {
            PlayAnimation(Walking);
            Walk(new(Way[next], 0), () => Listen(next), null);
        }, Chance.Range(4f, 10f));
    }
}
