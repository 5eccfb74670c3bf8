using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The abilities of the idols on stage: which one charges, and the banner when one is fired.</summary>
public class ConcertAbilitiesManager : Component
{
    /// <summary>Tenths of the charge with which a used ability comes back.</summary>
    private const float HeadStart = 2;

    /// <summary>One for each place of the stage.</summary>
    public required AbilityDisplay[] abilityDisplays;

    public required Animator actionCallAnimator;
    public required Image actionCallRiro, actionCallBand;
    public required Label actionCallLabel;

    /// <summary>Chance decides who charges next, and whom a tapper feeds.</summary>
    public bool aleatoryOrder, aletoryChargeObjective;

    /// <summary>Buttons charge with the time, not only from tappers.</summary>
    public bool autoFill = true;

    /// <summary>How many tappers come, or seconds the countdown stands.</summary>
    public int sassyCoins = 3, sadPauseTime = 3, sexyFame = 3, smartyTime = 5;
    public float sportHeatValue = 2;

    public IConcertGame? game;

    /// <summary>Those that have an idol, in the order of the line-up.</summary>
    private readonly List<AbilityDisplay> buttons = [];
    private AbilityDisplay? currentFilling;
    private int currentIndex = -1;

    public IReadOnlyList<AbilityDisplay> Buttons => buttons;
    public bool AleatoryOrder => aleatoryOrder;
    public bool AutoFill => autoFill;
    public int SassyCoins => sassyCoins;
    public int SadPauseTime => sadPauseTime;
    public int SexyFame => sexyFame;
    public int SmartyTime => smartyTime;
    public float SportHeatValue => sportHeatValue;

    /// <summary>There is one banner, so one ability is fired at a time.</summary>
    public bool IsFiring => buttons.Exists(static button => button.IsFiring);

    public void SetupAbilityDisplay(int riroPosIndex, StageIdol idol)
    {
        if (idol.RiroData.Entry is not { } entry) return;
        var button = abilityDisplays[riroPosIndex];
        button.manager = this;
        button.Object.WorldPosition = idol.Object.WorldPosition + new Vector3(0, 0, -0.5f);
        button.Setup(entry.Personality, idol.RiroData);
        buttons.Add(button);
    }

    /// <summary>Lets the next button charge, unless the player has chosen one meanwhile.</summary>
    public void EndFill()
    {
        if (buttons.Exists(static button => button.IsCharging) || Waiting() is not [var first, ..] waiting) return;
        if (aleatoryOrder) Charge(waiting[currentIndex = Chance.Range(0, waiting.Count)]);
        else Charge(++currentIndex < buttons.Count && buttons[currentIndex].WantsCharge ? buttons[currentIndex] : first);
    }

    /// <summary>Lets this button charge and no other; they keep what they have.</summary>
    public void ChangeFillObjective(AbilityDisplay display)
    {
        foreach (var button in buttons) button.TogleFill(false);
        Charge(display);
    }

    public void StartFill(int riroPosIndex)
    {
        var index = buttons.IndexOf(abilityDisplays[riroPosIndex]);
        if (index >= 0) Charge(buttons[currentIndex = index]);
    }

    /// <summary>Feeds tenths of a charge to a button, and answers its object; null if none wants any.</summary>
    public SceneObject? FillPercentageFirts(float percentage)
    {
        if (Waiting() is not [var first, ..] waiting) return null;
        var fed = aletoryChargeObjective ? Chance.Pick(waiting) : currentFilling is { WantsCharge: true } ? currentFilling : first;
        fed.AddFillPercentage(percentage);
        return fed.Object;
    }

    public bool HasIdolsToFill() => buttons.Exists(static button => button.WantsCharge);

    public void IncreaseFillSpeed(float newSpeed)
    {
        foreach (var button in buttons) button.SetFillModifier(newSpeed);
    }

    public void ForceFillPercentage(float percentage)
    {
        foreach (var button in buttons) button.AddFillPercentage(percentage);
    }

    /// <summary>Brings back the abilities that were used, but none that would bring this one back in turn.</summary>
    public void ForceResetAbilities(AbilityDisplay display)
    {
        foreach (var button in buttons)
        {
            if (button == display || !button.UsedAbility || button.abilityType == Personality.Sweet) continue;
            button.ResetAbility();
            button.AddFillPercentage(HeadStart);
        }
        if (buttons.Exists(static button => button.IsCharging)) return;
        currentIndex = -1;
        EndFill();
    }

    public void ShowActionCall(RiroData idol)
    {
        if (idol.Entry is not { } entry) return;
        actionCallRiro.Picture = entry.BodyImage;
        actionCallBand.Tint = AbilityScreen.ColorOf(entry.Personality);
        actionCallLabel.Text = Localization.Get("ConcertAbility_" + entry.Personality);
        actionCallAnimator.SetTrigger("Call");
    }

    /// <summary>The concert is over.</summary>
    public void CloseAll()
    {
        foreach (var button in buttons) button.Close();
    }

    private List<AbilityDisplay> Waiting() => buttons.FindAll(static button => button.WantsCharge);

    private void Charge(AbilityDisplay button)
    {
        currentFilling = button;
        button.TogleFill(true);
    }
}
