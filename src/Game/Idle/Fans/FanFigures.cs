using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The bodies of those who walk through the hall.</summary>
internal static class FanFigures
{
    public static DressVisualData[] Outfits => [.. CharacterTable.Current.Fans.Select(static fan => AcademyWardrobe.Outfit($"Fan{fan.Id}"))];

    public static SceneObject Fan() => Walker("Fan", HallArt.Current.FigureScale.Fan,
        static body => new IdleFanController { dressCharacter = body, visualDatas = Outfits, Speed = StageSettings.Current.fanSpeed });

    /// <summary>The object itself is neither scaled nor mirrored, so it can carry a bubble.</summary>
    public static SceneObject Walker(string name, float size, Func<DressCharacter, FanBaseController> walker) => new(name)
    {
        Children = { new SceneObject("Size") { Scale = new(size), Children = { DressedFigure.Idol("Body").Part(out DressCharacter body) } } },
        Components = { new SortingGroup { SortingLayer = SpriteOrder.Layer }, new SpriteOrder(), walker(body) },
    };
}
