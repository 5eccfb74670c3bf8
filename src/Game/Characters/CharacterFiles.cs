using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The tables and pictures that lie in the characters' art folder.</summary>
internal static class CharacterFiles
{
    public const string Folder = "art/characters/";

    public static T Read<T>(string name) => ArtTable.Read<T>(Folder + name);

    /// <summary>Reads [x, y] of a drawing, which counts downwards, as a point with y upwards.</summary>
    public static Vector2 PointOf(float[] point) => new(point[0], -point[1]);

    /// <summary>The picture of a part of an item; many items have no picture for some parts.</summary>
    public static Picture? PictureOf(int item, RigPart part) => Pictures.Find($"{Folder}{item}_{part.View}_{part.Part}");

    /// <summary>The item that a picture belongs to, or 0.</summary>
    public static int ItemOf(Picture? picture)
    {
        if (picture is null) return 0;
        var item = 0;
        foreach (var letter in picture.Name)
        {
            if (!char.IsAsciiDigit(letter)) return item;
            item = item * 10 + letter - '0';
        }
        return item;
    }
}
