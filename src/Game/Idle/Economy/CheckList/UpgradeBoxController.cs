using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>A gift or a crate on the floor. A tap opens it, and what was in it stands in the hall.</summary>
public class UpgradeBoxController : Component
{
    /// <summary>The animator's trigger, and the moments of the opening.</summary>
    internal const string Open = "Open", Burst = nameof(ShowVFX), Opened = nameof(OpenBFDEnd);

    /// <summary>What takes the tap: its usual look, and perhaps another one.</summary>
    public List<SceneObject> boxes = [];

    /// <summary>What it reveals.</summary>
    public List<SceneObject> items = [];

    private BaseStoreController? store;
    private Action? onOpen;

    public event Action? onGetTap;

    public bool IsOpened { get; private set; }

    private Vector3 Lid => (boxes.Find(static part => part.Active) ?? Object).WorldPosition + Vector3.UnitY;

    public void SetBox(BaseStoreController? store, IEnumerable<SceneObject>? items, Action? action)
    {
        this.store = store;
        this.items.AddRange(items ?? []);
        onOpen = action;
        foreach (var part in boxes) part.Get<TapperSprite>()!.SetAction(GetTap);
    }

    public void Hide()
    {
        foreach (var item in items) item.Active = false;
    }

    /// <summary>It was opened on an earlier visit, or left standing.</summary>
    public void OpenOnInit()
    {
        ShowItems();
        Object.Remove();
    }

    public void GetTap()
    {
        if (IsOpened) return;
        IsOpened = true;
        onGetTap?.Invoke();
        foreach (var part in boxes) part.Get<Collider>()!.Enabled = false;
        Zevra.AudioManager?.PlaySoundOneShotByName("SFX_Item_Place");
        ZTGameManager.ParticlesManager.PlayParticleNotPlaying("VFX_BoxTap", Lid);
        Get<Animator>()!.SetTrigger(Open);
    }

    public void ShowVFX()
    {
        ZTGameManager.ParticlesManager.PlayParticleNotPlaying("VFX_BoxOpen", Lid);
        Zevra.AudioManager?.PlaySoundOneShotByName("SFX_Level_Break");
    }

    public void OpenBFDEnd()
    {
        ShowItems();
        onOpen?.Invoke();
        store?.BoxOpened();
        Object.Remove();
    }

    protected override void OnCreate() => Get<Animator>()!.EventRaised += moment =>
    {
        if (moment == Burst) ShowVFX();
        if (moment == Opened) OpenBFDEnd();
    };

    private void ShowItems()
    {
        foreach (var item in items)
        {
            item.Active = true;
            item.Get<PropController>()?.LevelUpStore();
        }
    }
}
