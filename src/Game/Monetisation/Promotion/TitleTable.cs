using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The maker's other titles, all of them invented, and how their pictures are put together.</summary>
public sealed class TitleTable : DataAsset
{
    public List<Title> titles = [];
    public List<Format> formats = [];

    /// <summary>Packages that count as installed on this device; they are not promoted.</summary>
    public List<string> installed = [];

    public static TitleTable Current => Assets.Load<TitleTable>("CrossPromo/Titles");

    public sealed class Title
    {
        /// <summary>Begins the names of its drawings.</summary>
        public string id = "";
        public string name = "", package = "", link = "";
        public MakerApp app;
        public int weight = 1;
    }

    /// <summary>Boxes are x, y, width and height, from the upper left corner.</summary>
    public sealed class Format
    {
        public string file = "";

        /// <summary>What the cross-promotion calls it; "" if only the older list uses it.</summary>
        public string imageSize = "";
        public int width, height;

        /// <summary>Pixels for each unit of the boxes.</summary>
        public float scale = 1;

        /// <summary>The part of the backdrop that fills the picture; none for no backdrop.</summary>
        public List<float> crop = [];
        public List<Piece> pieces = [];

        /// <summary>Any thread may paint.</summary>
        public Pixels Paint(Title title)
        {
            List<PictureLayer> layers = [];
            if (crop is [var left, var top, var cropWidth, _]) Lay("backdrop", Matrix3x2.CreateTranslation(-left, -top) * Matrix3x2.CreateScale(width / cropWidth));
            foreach (var piece in pieces)
            {
                var (size, room) = (Drawing(piece.art).Size, new Vector2(piece.box[2], piece.box[3]));
                var fit = Math.Min(room.X / size.X, room.Y / size.Y);
                Lay(piece.art, Matrix3x2.CreateScale(fit) * Matrix3x2.CreateTranslation(new Vector2(piece.box[0], piece.box[1]) + (room - size * fit) / 2));
            }
            return Pixels.Paint((int)(width * scale), (int)(height * scale), layers);

            Picture Drawing(string art) => Pictures.Load($"art/titles/{title.id}-{art}");

            void Lay(string art, Matrix3x2 place) => layers.Add(new PictureLayer(Drawing(art), place * Matrix3x2.CreateScale(scale), Color.White));
        }
    }

    /// <summary>A drawing, fitted into the middle of a box.</summary>
    public sealed class Piece
    {
        public string art = "";
        public List<float> box = [0, 0, 1, 1];
    }
}
