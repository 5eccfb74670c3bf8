/*
 * Turns combo events into the look of the counter, its particles and the mood of the crowd. Each
 * increase reads the new count from MinigameManager, picks a tier and applies it through Dress; a
 * reset returns everything to the plain tier. From 40 on OnUpdate takes over the colour and cycles
 * it through the gradient each frame. The end of a song runs through the reset too, then hides the
 * counter.
 */
using Encore.Engine;
using Encore.Game.TapBeat;

namespace Encore.Game;

/// <summary>The number of hits in a row. The longer the row, the wilder its colours and the crowd.</summary>
public class ComboController : StageListener
{
    private const float SecondsOfCycle = 0.8f;

    /// <summary>Shorter rows are not worth a word.</summary>
    public int showFrom = 4;
    public required Animator animator;
    public required Crowd crowdAnimator;
    public required Label text, textLabel;

    /// <summary>Grows with the row.</summary>
    public required SceneObject canvas;
    public required ParticleEmitter particles;
    public float particlesRate0, particlesRate2 = 2, particlesRate3 = 3, particlesRate4 = 4, particlesRateMax = 5;
    public Color color1 = Palette.Sun, color2 = Palette.Coral, color3 = Palette.Pink;
    public ColorGradient gradient = new((0, Palette.Pink), (0.25f, Palette.Sun), (0.5f, Palette.Mint), (0.75f, Palette.Sky), (1, Palette.Pink));

    private bool isSuperCombo;
    /// <summary>
    /// Still holds the length of the broken row when OnComboReset runs, which decides there whether
    /// the counter must be animated away.
    /// </summary>
    private int comboCache;
    private float superComboLerp;

    protected override void OnStart()
    {
        text.Text = "0";
        SetColor(Color.White);
        // The base starts the wait for MinigameManager; without it Listen would not be called.
        base.OnStart();
    }

    protected override void Listen(MinigameManager manager)
    {
        manager.onComboIncrease += OnComboIncrease;
        manager.onComboReset += OnComboReset;
        manager.onEnd += OnEnd;
    }

    protected override void StopListening(MinigameManager manager)
    {
        manager.onComboIncrease -= OnComboIncrease;
        manager.onComboReset -= OnComboReset;
        manager.onEnd -= OnEnd;
    }

    protected override void OnUpdate()
    {
        if (!isSuperCombo) return;
        superComboLerp += Time.Delta / SecondsOfCycle;
        // Starting over shows no jump, as the default gradient has the same pink at 0 and at 1.
        if (superComboLerp is >= 1 or < 0) superComboLerp = 0;
        text.Tint = textLabel.Tint = gradient.At(superComboLerp);
    }

    private void OnComboIncrease()
    {
        comboCache = MinigameManager.Instance!.ComboCount;
        if (comboCache >= showFrom)
        {
            text.Text = Numbers.Plain(comboCache);
            animator.SetTrigger("Increase");
        }
        isSuperCombo = comboCache >= 40;
        // The first matching tier wins, so the limits must fall from top to bottom. A row of 25
        // gets rate 3, color2 and scale 1.2. The top tier takes the gradient at its present place,
        // so that a further hit does not disturb the cycle.
        var (rate, color, scale) = comboCache switch
        {
            >= 40 => (particlesRateMax, gradient.At(superComboLerp), 1.4f),
            >= 30 => (particlesRate4, color3, 1.3f),
            >= 20 => (particlesRate3, color2, 1.2f),
            >= 12 => (particlesRate2, color1, 1.1f),
            _ => (particlesRate0, Color.White, 1f),
        };
        Dress(rate, color, scale);
        // Rows of 30 to 39 send the crowd nothing, so it keeps the mood it had.
        if (isSuperCombo) crowdAnimator.Play("Excited");
        else if (comboCache is >= 20 and < 30) crowdAnimator.Play("Neutral");
    }

    private void OnComboReset()
    {
        // A row below showFrom put no number on the screen, so there is nothing to take away.
        if (comboCache >= showFrom)
        {
            animator.SetTrigger("Reset");
            text.Text = "0";
        }
        crowdAnimator.Play("Bored");
        comboCache = 0;
        superComboLerp = 0;
        isSuperCombo = false;
        Dress(particlesRate0, Color.White, 1);
    }

    private void OnEnd()
    {
        // May set the Reset trigger, which has to be cleared before Hidden is played.
        OnComboReset();
        // Nobody broke the row: it leaves with its song, without a 0.
        animator.ResetTrigger("Reset");
        animator.Play("Hidden");
    }

    private void Dress(float rate, Color color, float scale)
    {
        particles.RateScale = rate;
        SetColor(color);
        canvas.Scale = new(scale);
    }

    private void SetColor(Color color) => text.Tint = textLabel.Tint = color;
}
