using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// Plays one commercial over everything, in real time, and takes all input. It stays until the reward has been handed over, so
/// that no second request can come between.
/// </summary>
public sealed partial class CommercialScreen : Component, IOutlivesSave
{
    public const int Order = 5000;

    /// <summary>Seconds after which an interstitial can be closed.</summary>
    public const float InterstitialSeconds = 2;

    private const float FadeOut = LevelPlayRewardedVideoManager.RewardDelay + 0.05f;

    private static CommercialScreen? current;

    private readonly HouseMediation house;
    private readonly Commercial commercial;
    private readonly RiroData? star;

    /// <summary>Null for an interstitial.</summary>
    private readonly PlacementTable.Entry? reward;

    private readonly InputClaim input = new();
    private readonly AudioSource jingle = new() { IgnoresMasterVolume = true, Volume = 0.7f }, sounds = new() { IgnoresMasterVolume = true, Volume = 0.7f };
    private Phase phase;
    private float elapsed;
    private int secondsShown = -1;
    private bool isHeld;

    private enum Phase { Playing, Asking, EndCard, Leaving }

    /// <summary>The one that covers the window, if any.</summary>
    public static CommercialScreen? Current => current.OrNone();

    public static bool IsOnAir => Current is not null;

    /// <summary>On air, and not yet fading out.</summary>
    internal static bool IsPlaying => Current is { phase: not Phase.Leaving };

    /// <summary>The film has reached its end.</summary>
    internal Action? Ended { get; set; }

    /// <summary>Hears whether it had.</summary>
    internal Action<bool>? Closed { get; set; }

    internal Action? Clicked { get; set; }

    private float SecondsToWait => reward is null ? InterstitialSeconds : Commercial.Seconds;

    internal static CommercialScreen Open(HouseMediation house, Commercial commercial, RiroData? star, PlacementTable.Entry? reward)
    {
        Current?.Object.Remove();
        current = new CommercialScreen(house, commercial, star, reward);
        current.Object.SurviveSceneLoads();
        return current;
    }

    protected override void OnStart()
    {
        if (star?.Entry is { } entry) idol.Get<DressCharacter>()!.WearIdol(entry, star.personalizatioData);
        jingle.Output = LevelOf(ACollectionGroup.MUSIC);
        sounds.Output = LevelOf(ACollectionGroup.SFX);
        jingle.Clip = Assets.Find<AudioClip>("audio/" + commercial.Jingle);
        jingle.Play();
    }

    protected override void OnUpdate()
    {
        if (input.BackPressed) GoBack();
        Hold(house.IsPaused || phase == Phase.Asking);
        if (isHeld || phase != Phase.Playing) return;

        elapsed += Time.RealDelta;
        ShowCountdown();
        if (elapsed < Commercial.Seconds) return;
        if (reward is null) Close();
        else OpenEndCard();
    }

    /// <summary>Whoever ends the game at the end card has seen the film, and gets the reward.</summary>
    protected override void OnQuit()
    {
        if (phase == Phase.EndCard) Close();
    }

    /// <summary>The game's sounds are muted, but the player's sliders still count.</summary>
    private static AudioGroup LevelOf(ACollectionGroup track) =>
        new(track.ToString()) { Decibels = Zevra.AudioManager?.GetVolumeForTrack(track) ?? 0 };

    private void Hold(bool holds)
    {
        if (isHeld == holds) return;
        isHeld = holds;
        foreach (var animator in picture.GetAllInChildren<Animator>()) animator.Speed = holds ? 0 : 1;
        if (holds) jingle.Pause();
        else if (phase == Phase.Playing) jingle.Play();
    }

    private void ShowCountdown()
    {
        ring.FillAmount = 1 - elapsed / SecondsToWait;
        var seconds = (int)MathF.Ceiling(Math.Max(0, SecondsToWait - elapsed));
        if (seconds == secondsShown) return;
        secondsShown = seconds;
        countdown.Object.Parent!.Active = seconds > 0;
        countdown.Text = Localization.GetFormat(reward is null ? "Commercial_CloseIn" : "Commercial_RewardIn", seconds);
        cross.Active = reward is not null || seconds == 0;
    }

    /// <summary>A moment of the film: a clip of the idol, or a sound.</summary>
    private void Cue(string name)
    {
        var motion = idol.Get<Animator>()!;
        if (motion.Has(name)) motion.Play(name);
        else Sound(name);
    }

    private void Sound(string name) => sounds.PlayOneShot(Assets.Load<AudioClip>("audio/" + name));

    /// <summary>The cross, and Escape.</summary>
    private void GoBack()
    {
        if (phase == Phase.Asking) Stay();
        else if (phase == Phase.EndCard || (reward is null && elapsed >= InterstitialSeconds)) Close();
        else if (phase == Phase.Playing && reward is not null) Ask();
    }

    private void Ask()
    {
        phase = Phase.Asking;
        timeLeft.Text = Localization.GetFormat("Commercial_InSeconds", secondsShown);
        cross.Active = false;
        Pop(question);
        Sound("MENU_OPEN");
    }

    private void Stay()
    {
        if (phase != Phase.Asking) return;
        phase = Phase.Playing;
        (question.Active, cross.Active) = (false, true);
        Sound("SFX_Tap");
    }

    private void OpenEndCard()
    {
        phase = Phase.EndCard;
        stage.Active = captions.Active = signs.Active = false;
        Pop(endCard);
        KeyboardFocus.Set(endCard.GetInChildren<Button>()!.Object);
        Sound("SFX_Item_Gacha_Reward");
        Ended?.Invoke();
    }

    private void Close()
    {
        if (phase == Phase.Leaving) return;
        var wasSeen = phase == Phase.EndCard;
        phase = Phase.Leaving;
        jingle.Stop();
        Sound(wasSeen ? "SFX_Accept" : "MENU_CLOSE");
        Object.FadeTo(0, FadeOut, Easing.InQuad).InRealTime().Then(Object.Remove);
        Closed?.Invoke(wasSeen);
    }

    private void Poke()
    {
        if (phase != Phase.Playing) return;
        stage.Find("Product")!.Children[0].Children.First(static state => state.Active).PunchScale(0.12f, 0.4f).InRealTime();
        Sound("SFX_Pop1");
        Clicked?.Invoke();
    }

    private static void Pop(SceneObject layer)
    {
        layer.Active = true;
        var card = layer.Children[^1];
        card.Scale = new(0.82f);
        card.ScaleTo(1, 0.28f, Easing.OutBack).InRealTime();
    }
}
