using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

// The line-up's fame opens places for fans, who come from a pool.
public partial class ConcertManager
{
    /// <summary>Where fans come from and go to: behind the crowd in front of the hall.</summary>
    public Rect rectSpawn = new(-6.5f, -8, 13, 0.5f);
    public required SceneObject FansParent;

    private readonly Template fanTemplate = new("Fan", FanFigures.Fan);
    private readonly List<IdleFanController> fanControllers = [];
    private int currentFame;
    private float extraFanSpeed;

    /// <summary>At how many of the places a fan stands, in percent.</summary>
    public float CurrentFansPerc => stageController is { Fans: { Length: > 0 } places } ? 100f * places.Count(static place => place.HasFan) / places.Length : 0;

    /// <summary>How many more places would open with that much more fame.</summary>
    public int FansPerRiro(int fameAmout) => PlacesFor(currentFame + fameAmout) - PlacesFor(currentFame);

    public void SetFanExtraSpeed(float amount) => extraFanSpeed = amount;

    /// <summary>Served fans may ask again that many seconds sooner.</summary>
    public void SetFanRestCooldown(float amout)
    {
        foreach (var place in StageController.Fans) place.SetRestCoodown(amout);
    }

    public Vector3 GetSpawnPosition() => new(Chance.Range(rectSpawn.Left, rectSpawn.Right), Chance.Range(rectSpawn.Bottom, rectSpawn.Top), 0);

    /// <summary>A fan who stands at the entrance, until it has walked off again.</summary>
    public IdleFanController GetFan()
    {
        var fan = fanControllers.Find(static fan => !fan.Object.Active) ?? AddFan();
        fan.Object.Position = GetSpawnPosition();
        fan.Object.Active = true;
        fan.SetSpeed(extraFanSpeed);
        fan.ResetPose();
        return fan;
    }

    public void ExitFan(IdleFanController? fan, Action? onEndExit = null) => fan.OrNone()?.ExitConcert(GetSpawnPosition(), onEndExit);

    /// <summary>A figure takes a while to make, so that is done behind the cover.</summary>
    private void FillFanPool()
    {
        while (fanControllers.Count < StageController.Fans.Length + StageController.FansAds.Length) AddFan().Object.Active = false;
    }

    private IdleFanController AddFan()
    {
        var fan = fanTemplate.Instantiate<IdleFanController>(FansParent);
        fanControllers.Add(fan);
        return fan;
    }

    private void UpdateFans(List<RiroData> idols)
    {
        currentFame = Math.Clamp(idols.Sum(static idol => idol.GetFame()), 0, FameRequired);
        if (!IsInCrowEffect) OpenPlaces(PlacesFor(currentFame));
        ChooseMusic();
    }

    /// <summary>Any fame opens one place, the venue's target all.</summary>
    private int PlacesFor(int fame)
    {
        var places = StageController.Fans.Length;
        return fame <= 0 ? 0 : Math.Min(Math.Max(places * fame / Math.Max(FameRequired, 1), 1), places);
    }

    /// <summary>Places that are in use stay open before free ones.</summary>
    private void OpenPlaces(int count)
    {
        foreach (var place in StageController.Fans.OrderBy(static place => !place.HasRequest && !place.HasFan).ToList())
        {
            var isOpen = count-- > 0;
            if (!isOpen) place.TakeOutFan();
            place.SetActiveSlot(isOpen);
        }
    }
}
