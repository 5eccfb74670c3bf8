/*
 * Builds the academy's managers by hand for tests that need them but not the game's start. The
 * constructor declares the Zevra objects, fills the manager fields of a game manager whose own
 * creation step does nothing, and puts them on one scene object. That object joins the scene last,
 * when the fields are set. Derived tests reach the result through Game and Roster and add idols
 * with Own or Complete.
 */
using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>A stage on which the academy's managers stand without having booted. Derive the tests of its parts from it.</summary>
public abstract class AcademyRun : GameRun
{
    protected AcademyRun()
    {
        foreach (var o in ZevraObjects.Declare()) Scenes.Current.Add(o);
        // Home and Harbour can be used below because C# runs property initializers before any
        // constructor body, even that of the base class.
        Game = new StillManager();
        var managers = new SceneObject("Academy") { Components = { Game } };
        managers.Add(Game.balanceManager = new BalanceManager());
        managers.Add(Game.riroDatabaseManager = new RiroDatabaseManager());
        managers.Add(Game.consumablesDatabaseManager = new ConsumablesDatabaseManager());
        managers.Add(Game.furnitureDatabaseManager = new FurnitureDatabaseManager());
        managers.Add(Game.dressingDatabaseManager = new DressingDatabaseManager());
        managers.Add(Game.currencyController = new CurrencyController());
        managers.Add(Game.particlesManager = new ParticlesManager());
        managers.Add(Game.roomsManager = new RoomsManager());
        managers.Add(Game.vizevazManager = new VizevazManager { academiesDatas = [Home, Harbour] });
        managers.Add(Game.userIdolsManager = new UserIdolsManager { usePlayerAvatar = false });
        managers.Add(Game.requestManager = new RequestManager());
        managers.Add(Game.decorationManager = new DecorationManager());
        managers.Add(Game.questManager = new QuestManager());
        managers.Add(Game.progressPassManager = new ProgressPassManager());
        managers.Add(Game.concertManager = new ConcertManager { concertDatas = [new ConcertData()] });
        managers.Add(Game.BFDmanager = new BFD_Manager());
        managers.Add(Game.seasonsManager = new SeasonsManager());
        managers.Add(Game.starterPackManager = new StarterPackManager { maxTimeStarter = 0 });
        managers.Add(Game.gachaDatabaseManager = new GachalDatabaseManager());
        managers.Add(Game.ztTutorialController = new ZTTutorialController());
        // Must stay last: once in the scene, a manager may look for another through Game, and
        // would find null if its field were still to be set.
        Scenes.Current.Add(managers);
    }

    protected ZTGameManager Game { get; }

    /// <summary>The academy that is shown, and another one.</summary>
    protected VizevazData Home { get; } = new() { id = "home", VizevazID = 3, initialRiroLimit = 2, unlocked = true };
    protected VizevazData Harbour { get; } = new() { id = "harbour", VizevazID = 4, initialRiroLimit = 1 };

    /// <summary>
    /// Read from Game on each use, so it follows if a test puts another manager there.
    /// </summary>
    protected UserIdolsManager Roster => Game.userIdolsManager!;

    /// <summary>
    /// The name is the asset's file name under Inventory/Idols, not the id that the roster is
    /// searched by.
    /// </summary>
    protected static RiroInventoryItemData Entry(string name) => Assets.Load<RiroInventoryItemData>("Inventory/Idols/" + name);

    /// <summary>Adds an idol to the roster without buying it.</summary>
    protected RiroData Own(string name) => Roster.userIdolsData.AddRiro(Entry(name));

    /// <summary>Gives an idol all copies and photo cards that can be of use.</summary>
    protected RiroData Complete(string name)
    {
        // Reuses an idol that is already owned, so calling this after Own does not add the same
        // one twice.
        var idol = Roster.GetUserRiroDataByInventoryID(Entry(name).id) ?? Own(name);
        Entry(name).SetAmount(1);
        (idol.duplicates, idol.photocardsUnlocked) = (26, [0, 1, 2]);
        return idol;
    }

    private sealed class StillManager : ZTGameManager
    {
        /// <summary>
        /// Left empty without calling the base, so the usual creation does not run and the fields
        /// set by the constructor above stand.
        /// </summary>
        protected override void OnCreate()
        {
        }
    }
}
