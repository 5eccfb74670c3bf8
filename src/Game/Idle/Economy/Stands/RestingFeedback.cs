using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The sign at the roof of a stand that has sold out; any higher, it would lie under the counters.</summary>
public class RestingFeedback : WorldReveal
{
    public const string Tag = "RestingFeedBack";

    private const float Width = 310;

    internal static SceneObject Declare() => Around(Tag, new RestingFeedback { Stay = 2 },
        Kit.Image(HallArt.PictureOf("sign_restocking"), 110, 124).At(Place.Center(110, 124, 98, 4)),
        Kit.Text("@Stand_Restocking", TextStyles.Number with { Size = 34 }).At(Place.Center(300, 48, 0, -78)));

    public static void ShowAt(Vector3 place) =>
        ZTGameManager.ParticlesManager.PlaceBDF(Tag, place with { X = place.X + HallView.Aside(place.X, Width * Unit) }, 1);

    protected override void OnEnable() => Play(0, 1, static (_, _) => { });
}
