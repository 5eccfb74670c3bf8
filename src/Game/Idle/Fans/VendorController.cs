using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Stands behind a counter, and nods off while the stand is restocked.</summary>
public class VendorController : Component
{
    public required DressCharacter dressCharacter;
    public required DressVisualData[] visualDatas;

    private DressVisualData? outfit;
    private bool isTired;

    /// <summary>A vendor at its size in the hall, feet at the object's position.</summary>
    public static SceneObject Declare()
    {
        var vendor = DressedFigure.Idol("Vendor").Part(out DressCharacter body);
        vendor.Scale = new(HallArt.Current.FigureScale.Vendor);
        vendor.Get<CharacterFigure>()!.HasShadow = false;
        return vendor.With(new VendorController
        {
            dressCharacter = body,
            visualDatas = [.. CharacterTable.Current.Vendors.Select(static sketch => AcademyWardrobe.Outfit($"Vendor{sketch.Id}"))],
        });
    }

    protected override void OnCreate()
    {
        outfit = CrowdLooks.Pick(visualDatas, Object.WorldPosition, Scenes.FindAll<VendorController>().Select(static vendor => (vendor.outfit, vendor.Object.WorldPosition)));
        dressCharacter.LoadVisualData(outfit);
    }

    protected override void OnEnable() => ToggleTired(isTired);

    public void ToggleTired(bool flag)
    {
        isTired = flag;
        // No two of them wave in step.
        Get<Animator>()!.Play(flag ? "Vendor_Tired" : "Vendor_Idle", from: flag ? 0 : Chance.Value);
    }
}
