using System.Numerics;
using Encore.Engine;
using FanState = Encore.Game.BaseMovableCharacter.FanState;

namespace Encore.Game;

/// <summary>Brings one visitor at a time to a lane of the academy, lets it stroll while it has something to give, and sees it off.</summary>
public class Base_AdCharacter : NActivityController, IPointerClick, ITappedAlone
{
    public const string BubbleEnter = "RequestBubbleEnter", BubbleExit = "RequestBubbleExit";

    /// <summary>So near, a point of the path counts as reached.</summary>
    private const float Near = 0.25f;

    public required List<CharacterAdBaseData> adCharacterDatas;

    /// <summary>The path, from the spawner's own place; it needs a point.</summary>
    public required List<Vector2> movePoints;
    public required SceneObject EntrancePosition, ExitPosition;

    /// <summary>Walks the path back and forth while it is out.</summary>
    public bool DoMoveCycle;

    /// <summary>Vanishes at once after its last video.</summary>
    public bool ExploteOnTouch;

    /// <summary>Appears in place instead of walking in.</summary>
    public bool OnlyAppear;

    /// <summary>Seconds at each point.</summary>
    public float timeWait;
    public required BaseMovableCharacter character;
    public required Image requestIcon;
    public required Label text;
    public required Animator requestAnim;
    public string particleApper = "VFX_Land", particleTouch = "VFX_Love", sfx_Apper = "SFX_Pop3", sfx_Touch = "SFX_HeartParticle2";

    public CharacterAdBaseData? currentAdData;
    public bool active, isExit;

    private List<CharacterAdBaseData> currentCharacterDatas = [];
    private Routine? corutineMoveCycle, corutineExitCycle;
    private int currentPoint;
    private bool hasArrived;

    public void OnPointerClick(PointerEvent e) => OpenAd();

    public void OpenAd()
    {
        if (active && !isExit && !DecorationManager.IsDecorating) currentAdData?.WatchAdReward(FinishAd);
    }

    /// <summary>Runs after the use was counted, and before the reward.</summary>
    public void FinishAd(bool watched)
    {
        // It may have left, or its academy may have, while the video ran.
        if (!watched || !this.IsAlive() || !active || isExit || currentAdData!.IsAvailable()) return;
        corutineMoveCycle?.Stop();
        BeginToLeave();
        corutineExitCycle?.Stop();
        corutineExitCycle = StartRoutine(ExitCycle());
    }

    public void switchEditMode(bool flag)
    {
        if (active && hasArrived && !isExit) requestAnim.Play(flag ? BubbleExit : BubbleEnter);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        character.Object.Active = false;
        // Not from Chance: the draws of the academy's start must not depend on how many visitors there are.
        currentCharacterDatas = [.. Enumerable.Shuffle(adCharacterDatas)];
    }

    protected override void OnStart() => DecorationManager.Instance?.SwitchEditMode += switchEditMode;

    protected override void OnEnable() => Localization.Instance.Localize += ShowOffer;

    protected override void OnDisable() => Localization.Instance.Localize -= ShowOffer;

    protected override void OnDestroy() => DecorationManager.Instance?.SwitchEditMode -= switchEditMode;

    protected override void OnUpdate()
    {
        if (active || isExit) return;
        for (var i = currentCharacterDatas.Count - 1; i >= 0; i--)
        {
            if (!currentCharacterDatas[i].IsAvailable() || Zevra.Ads?.IsAdAvaible() != true) continue;
            CallCharacter(currentCharacterDatas[i]);
            return;
        }
    }

    private Vector3 PointAt(int index) => new(Object.WorldPosition.AsVector2() + movePoints[index], 0);

    private void CallCharacter(CharacterAdBaseData visitor)
    {
        (currentAdData, active, hasArrived, currentPoint) = (visitor, true, false, 0);
        character.Object.Active = true;
        character.StandAt(EntrancePosition.WorldPosition);
        character.SetVisualData(visitor.GetRandomVisualData());
        character.dressCharacter.Get<CharacterFigure>()?.Carry(visitor.carries.Length > 0 ? visitor.carries : null);
        character.myState = FanState.Normal;
        character.Object.Scale = Vector2.Zero;
        character.Object.ScaleTo(1, 0.3f, Easing.OutBack);
        if (OnlyAppear)
        {
            Puff(particleApper, "");
            StarMoveCycle();
        }
        else
        {
            character.MoveTo(PointAt(0), StarMoveCycle, useAnim: true);
        }
    }

    private void StarMoveCycle()
    {
        hasArrived = true;
        ShowOffer();
        if (!DecorationManager.IsDecorating) requestAnim.Play(BubbleEnter);
        character.ChangeState(FanState.Exited);
        corutineMoveCycle = StartRoutine(MovingCycle());
    }

    private void ShowOffer()
    {
        if (currentAdData is not { } visitor) return;
        text.Text = visitor.GetText();
        text.Style = text.Style with { Color = visitor.textMat.A > 0 ? visitor.textMat : Palette.Ink };
        requestIcon.Picture = visitor.icon;
    }

    private IEnumerator<Wait> MovingCycle()
    {
        yield return Wait.Seconds(timeWait);
        do
        {
            if (!Enabled) yield break;
            var last = DoMoveCycle ? movePoints.Count - 1 : 0;
            if (last == 0) yield return Wait.NextFrame;
            for (var step = 1; step <= 2 * last; step++)
            {
                WalkTo(last - Math.Abs(last - step));
                while (!IsAtPoint()) yield return Wait.NextFrame;
                character.ChangeState(FanState.Exited);
                yield return Wait.Seconds(timeWait);
            }
        }
        while (currentAdData!.IsAvailable());

        BeginToLeave();
        if (OnlyAppear)
        {
            Puff(particleApper, sfx_Apper);
            character.Object.Active = false;
            Delay(Gone, 1);
        }
        else
        {
            WalkOff();
        }
    }

    private IEnumerator<Wait> ExitCycle()
    {
        Puff(particleTouch, sfx_Touch);
        if (OnlyAppear) Puff(particleApper, sfx_Apper);
        if (ExploteOnTouch)
        {
            character.Object.Active = false;
            Gone();
            yield break;
        }
        while (DoMoveCycle && currentPoint > 0)
        {
            WalkTo(currentPoint - 1);
            while (!IsAtPoint()) yield return Wait.NextFrame;
        }
        WalkOff();
    }

    private void WalkTo(int point)
    {
        character.ChangeState(FanState.Walk);
        character.MoveTo(PointAt(currentPoint = point), null, useAnim: false);
    }

    private bool IsAtPoint() => Vector2.Distance(character.Object.WorldPosition.AsVector2(), PointAt(currentPoint).AsVector2()) <= Near;

    private void BeginToLeave()
    {
        character.StopMove();
        isExit = true;
        if (requestAnim.Current.Name is BubbleEnter or VisitorScreen.Bobbing) requestAnim.Play(BubbleExit);
    }

    private void WalkOff() => character.MoveExit(ExitPosition.WorldPosition, () =>
    {
        // The grounds have no gate: whoever has scrolled this far sees it go in a puff.
        Puff(particleApper, "");
        Gone();
    });

    private void Gone() => (active, isExit, corutineExitCycle) = (false, false, null);

    private void Puff(string particle, string sound)
    {
        ZTGameManager.ParticlesManager.PlayParticleInPos(particle, character.Object.WorldPosition + new Vector3(0, 0.5f, 0));
        if (sound.Length > 0) Zevra.AudioManager?.PlaySoundOneShotByName(sound);
    }
}
