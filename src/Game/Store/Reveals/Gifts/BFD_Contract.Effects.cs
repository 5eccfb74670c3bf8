using Encore.Engine;

namespace Encore.Game;

// What the animation calls at its moments: sounds and sparks.
public partial class BFD_Contract
{
    private const float TimeBetweenNotes = 0.11f;

    public ParticleEmitter chargeVFX = null!, sparksVFX = null!, cardByAdsRevealVFX = null!;

    /// <summary>The light that turns behind the idol.</summary>
    public SceneObject donutGlowVFX = null!;

    private void Hear(string moment)
    {
        // What was cut short has no more to say.
        if (currentState is not (States.BFD or States.Exit)) return;
        switch (moment)
        {
            case nameof(PlayHandSFX): PlayHandSFX(); break;
            case nameof(PlayRaisePenSFX): PlayRaisePenSFX(); break;
            case nameof(PlaySignSFX): PlaySignSFX(); break;
            case nameof(PlayMergeSFX): PlayMergeSFX(); break;
            case nameof(PlayRiroCardSequenceSFX): PlayRiroCardSequenceSFX(); break;
            case nameof(PlayChargeVFX): PlayChargeVFX(); break;
            case nameof(StopChargeVFX): StopChargeVFX(); break;
            case nameof(PlayDonutGlowVFX): PlayDonutGlowVFX(); break;
            case nameof(PlaySparksVFX): PlaySparksVFX(); break;
            case nameof(PlayFanfareSFX): PlayFanfareSFX(); break;
            case nameof(RevealFinished): RevealFinished(); break;
            case nameof(PlayCardByAdsRevealVFX): PlayCardByAdsRevealVFX(); break;
            case nameof(StopCardByAdsRevealVFX): StopCardByAdsRevealVFX(); break;
            case nameof(RefreshRiroCardStats): RefreshRiroCardStats(); break;
        }
    }

    public void PlayOpenSFX() => PlaySound("BFD_PopupOpenPt1");

    public void PlayHandSFX() => PlaySound("BFD_ContractPanel1HandContract");

    public void PlayRaisePenSFX() => PlaySound("BFD_ContractPanel2RaisePen");

    public void PlaySignSFX() => PlaySound("BFD_ContractPanel3SignContract");

    public void PlayMergeSFX() => PlaySound("BFD_MergePanelsCharacterReveal");

    public void PlayRiroCardSequenceSFX() => PlaySound("BFD_RiroCardSequence");

    public void PlayChargeVFX() => chargeVFX.Play();

    public void StopChargeVFX()
    {
        chargeVFX.Stop();
        chargeVFX.Clear();
    }

    public void PlayDonutGlowVFX() => donutGlowVFX.Active = true;

    public void StopDonutGlowVFX() => donutGlowVFX.Active = false;

    public void PlaySparksVFX() => sparksVFX.Play();

    /// <summary>A note for each step of rarity, and applause for the famous.</summary>
    public void PlayFanfareSFX()
    {
        if (riroData is not { rarity: var rarity }) return;
        for (var note = 0; note <= (int)rarity; note++) Delay(static () => PlaySound("BFD_ItemsStarEnter"), note * TimeBetweenNotes);
        if (rarity >= Rarity.Celeb) PlaySound("SFX_Crowd_Cheer");
    }

    public void StopSparksVFX() => sparksVFX.Stop();

    public void PlayCardByAdsRevealVFX() => cardByAdsRevealVFX.Play();

    public void StopCardByAdsRevealVFX() => cardByAdsRevealVFX.Stop();
}
