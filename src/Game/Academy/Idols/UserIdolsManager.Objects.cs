using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// The idols' objects in the academy.
public partial class UserIdolsManager
{
    /// <summary>Where idols appear before they are given a place.</summary>
    private static readonly Vector3 Entrance = new(0, 3, 0);

    /// <summary>Brings avatar and idols into the academy as soon as its rooms stand.</summary>
    public IEnumerator<Wait> WaitToLoadAllRooms()
    {
        yield return Wait.EndOfFrame;
        if (ZTTutorialController.Finished) yield return Wait.Until(ZTGameManager.AreRoomsFurnished);
        if (usePlayerAvatar) LoadPlayerAvatar();
        // No idol is to stand where the player was when the game was left.
        if (ZTTutorialController.Finished) playerAvatar.OrNone()?.KeepPlace();
        yield return Wait.EndOfFrame;
        InstantiateUserIdols();
        yield return Wait.Seconds(0.5f);
        SetIdolsInGroup();
        foreach (var trash in Scenes.FindAll<RoomTrashController>()) trash.BringIntoSight();
        CheckIdolsOutside();
        if (ZTTutorialController.Finished && userIdolsGameObjects.Values.FirstOrDefault().OrNone() is { } first)
            ZTGameManager.CameraController.Center(first.WorldPosition, FreeIdols.Select(static idol => idol.Object.WorldPosition));
    }

    /// <summary>Makes the objects that are missing. Idols beyond the academy's limit lose their home.</summary>
    public void InstantiateUserIdols()
    {
        var current = ZTGameManager.VizevazManager.CurrentVizevazData;
        // Whoever is at work would lose the wages.
        foreach (var idol in current.MyIdolsVizevaz.OrderByDescending(static idol => idol.isAtStation).Skip(current.CurrentLimitIdols)) idol.MoveAtHome(false);
        foreach (var idol in MyIdols.FindAll(IsHere))
        {
            idol.FixTrainingLevel();
            if (userIdolsGameObjects.ContainsKey(idol.id)) continue;
            if (InstantiateSingleRiro(idol, ForceNormal: false, place: true) is not { } spawned) continue;
            Register(idol, spawned);
            // The catalogue may have learned of new favourites since the idol came.
            foreach (var piece in idol.Entry?.FavoriteFurnitures ?? []) idol.AddFavoriteFurniture(piece.id);
        }
        SaveProgress();
    }

    /// <summary>Makes one idol's object; the caller registers it.</summary>
    /// <param name="idol">The idol.</param>
    /// <param name="ForceNormal">As its character in the first free place, whatever the record says.</param>
    /// <param name="place">Looks for a place at all.</param>
    /// <returns>The object, or null if there was no place for it: the idol has lost its home then.</returns>
    public SceneObject? InstantiateSingleRiro(RiroData idol, bool ForceNormal, bool place)
    {
        if (idol.currentActivity.Length > 0 && NActivityDatabase.Instance!.GetActivityByName(idol.currentActivity) is null)
        {
            Log.Warning($"{idol.Entry?.Name} has no activity \"{idol.currentActivity}\" to go on with.");
            idol.SetActivity("");
            idol.MoveAtStation(false);
        }
        if (idol.currentActivity.Length > 0 && !ForceNormal && ZTTutorialController.RequestFinished && !idol.isOutside) return ReturnToActivity(idol);
        // A lesson that was left begins anew, so the work in it is over.
        if (!ZTTutorialController.RequestFinished) idol.SetActivity("");

        ActivitiesLoader.GenerateRiroCharacter(out var spawned);
        var controller = spawned.Get<RiroInteractionController>()!;
        controller.Init(idol);
        if (idol.isOutside) controller.ChangeInteraction(false);
        var isNew = idol.position.LengthSquared() < 1e-10f || ForceNormal;
        var hasPlace = true;
        if (isNew)
        {
            Log.Info("RIRO POSITION IS NULL");
            spawned.WorldPosition = Entrance;
            if (idol.isOutside) SendOutside(controller);
            else hasPlace = controller.PlaceOnAvailableCell(random: false);
            idol.MoveAtStation(false);
            SaveProgress();
        }
        else if (place)
        {
            if (!ZTTutorialController.Finished || idol.isOutside) SendOutside(controller);
            else hasPlace = controller.PlaceOnAvailableCell(random: true);
        }
        // During the lessons an idol stays, place or not.
        if (!hasPlace && ZTTutorialController.Finished)
        {
            Log.Info("FAIL TO PLACE RIRO IN FREE POSITION");
            spawned.Remove();
            spawned = null;
            idol.MoveAtHome(false);
            SaveProgress();
            MissFloor();
        }
        onChangeIdolsHome?.Invoke();
        return spawned;
    }

    /// <summary>The idol goes on with what it did when the game was left.</summary>
    private static SceneObject ReturnToActivity(RiroData idol)
    {
        ActivitiesLoader.GenerateActivityByName(idol.currentActivity, out var spawned);
        // The seat is found a little later; the first view may be chosen before that.
        spawned.WorldPosition = idol.position;
        spawned.Get<RiroInteractionController>()?.Init(idol);
        spawned.Get<RiroFurnitureActivityController>()?.Init(idol, idol.currentActivity, null, IsTutorial: false, fromRequest: true);
        return spawned;
    }

    private static void SendOutside(RiroInteractionController idol)
    {
        Log.Info("riro outside");
        if (ZTGameManager.VizevazManager.OutsitePosition is { } outside) idol.Object.WorldPosition = outside.Position;
        idol.PlaceWhenReady();
    }

    /// <summary>Replaces the idol's object by a station activity with one of the tags.</summary>
    public SceneObject ChangeActivity(int ID, List<ActivityTag> tags, out string name)
    {
        DestroyRiro(ID);
        ActivitiesLoader.GenerateRandomActivity(ActivityTagsUtility.FindActivitiesWithTags(tags), out var spawned, out name);
        userIdolsGameObjects.TryAdd(ID, spawned);
        return spawned;
    }

    /// <summary>Replaces the idol's station activity by its character again.</summary>
    public SceneObject? ReturnMainRiroActivity(RiroData idol, bool destroy, bool place, bool disableAfterSpawn)
    {
        if (destroy) DestroyRiro(idol.id);
        userIdolsGameObjects.Remove(idol.id);
        idol.SetActivity("");
        SaveProgress();
        var spawned = InstantiateSingleRiro(idol, ForceNormal: false, place);
        if (disableAfterSpawn && spawned is not null) spawned.Active = false;
        Register(idol, spawned);
        return spawned;
    }

    public void DestroyRiro(int id)
    {
        if (userIdolsGameObjects.Remove(id, out var spawned) && spawned.IsAlive()) spawned.Remove();
    }

    private void Register(RiroData idol, SceneObject? spawned)
    {
        if (spawned.IsAlive()) userIdolsGameObjects.TryAdd(idol.id, spawned);
    }

    /// <summary>Spawns the player's avatar once.</summary>
    public void LoadPlayerAvatar()
    {
        if (playerAvatar.IsAlive()) return;
        if (PlayerAvatarDataVar.Length == 0)
        {
            playerAvatarData = new PlayerAvatarData();
            playerAvatarData.SetPosition(playerAvatarPos?.WorldPosition ?? Vector3.Zero);
        }
        else
        {
            playerAvatarData = KeptRecord.Read<PlayerAvatarData>(playerAvatarVar);
        }
        ActivitiesLoader.GeneratePlayerAvatar(out var spawned);
        playerAvatar = spawned.Get<PlayerAvatarDragController>();
        if (playerAvatar is null) return;
        playerAvatar.InitPlayer(playerAvatarData);
        if (ZTTutorialController.RepairFinished) return;
        playerAvatar.DressCharacter?.SetOrientation(DressCharacter.Orientation.FrontLeft, rotate: true);
        if (ZTGameManager.ZTTutorialController.AvatarSpawnPos is { } start) playerAvatar.Object.WorldPosition = start.WorldPosition;
    }
}
