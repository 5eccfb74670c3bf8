using Encore.Engine;

namespace Encore.Game;

/// <summary>Celebrates an idol's evolution with a star for each step.</summary>
public class BFDRiroEnvolve : RiseReveal
{
    private const float EvolveSound = 3;

    public required Label textName, textInfo;

    /// <summary>One for each step; the first child of each is its bright face.</summary>
    public SceneObject[] starsLv = [];
    public required SceneObject person;
    public required ParticleEmitter particle;
    public string SFX_AppearStar = "03-bfd-lvlup-star-up2";

    /// <summary>Seconds in which a star grows, and until the reveal tries to close. It may not yet by then, so it stays until the player taps.</summary>
    public float starDuration = 0.4f, duration = 3;

    private int evolveLv, maxEvolve;

    /// <summary>Call it before the idol evolves.</summary>
    public void SetEvolve(RiroData data) => Show(
        data.Entry, data.personalizatioData, Localization.GetFormat("NewMaxLevel", data.GetNextLevelCap()), data.evolutionLevel + 1, data.GetMaxLevelCap());

    /// <param name="entry">Who evolves.</param>
    /// <param name="clothes">What the player has chosen for them to wear.</param>
    /// <param name="info">What comes of it.</param>
    /// <param name="bright">Stars that shine.</param>
    /// <param name="stars">Stars in all.</param>
    internal void Show(RiroInventoryItemData? entry, string clothes, string info, int bright, int stars)
    {
        Begin();
        if (entry is not null)
        {
            textName.Text = "@" + entry.name;
            person.Get<DressCharacter>()!.WearIdol(entry, clothes);
        }
        person.Get<Animator>()!.Play("Riro_Cheer");
        textInfo.Text = info;
        (evolveLv, maxEvolve) = (bright, Math.Min(stars, starsLv.Length));
        for (var i = 0; i < starsLv.Length; i++)
        {
            starsLv[i].Scale = default;
            starsLv[i].Active = i < maxEvolve;
        }
        anim.SetTrigger("Start");
        Delay(Close, duration);
        Delay(PlaySFXEvolve, EvolveSound);
    }

    public void GenerateStars()
    {
        particle.Play();
        StartRoutine(GrowStars());
    }

    public void PlaySFXEvolve() => PlayOnce("SFX_Riro_Evolve");

    /// <summary>The player's tap.</summary>
    public override void Close()
    {
        if (CanSkip)
        {
            particle.Stop();
            particle.Clear();
        }
        TryLeave(Leaving());
    }

    private IEnumerator<Wait> GrowStars()
    {
        for (var i = 0; i < maxEvolve; i++)
        {
            var isReached = i < evolveLv;
            var time = isReached ? starDuration : starDuration / 2;
            starsLv[i].Children[0].Active = isReached;
            starsLv[i].ScaleTo(1, time, Easing.OutBack);
            yield return Wait.Seconds(time);
            if (isReached) PlaySound(SFX_AppearStar);
        }
    }

    protected override void Hear(string moment)
    {
        if (moment == nameof(GenerateStars)) GenerateStars();
        else base.Hear(moment);
    }
}
