using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The sign over a stand that has sold out.</summary>
public class RestingFeedback : WorldReveal
{
    public const string Tag = "RestingFeedBack";

    internal static SceneObject Declare() => Around(Tag, new RestingFeedback { Stay = 2 },
        Kit.Image(HallArt.PictureOf("sign_restocking"), 110, 124).At(Place.Center(110, 124, 8, 88)),
        Kit.Text("@Stand_Restocking", TextStyles.Number with { Size = 34 }).At(Place.Center(300, 48, 0, -72)));

    protected override void OnEnable() => Play(0, 1, static (_, _) => { });
}
