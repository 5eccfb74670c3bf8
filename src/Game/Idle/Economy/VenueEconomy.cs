using System.Numerics;
using Encore.Engine;
using static Encore.Game.DadaZererazo.GameBalance;

namespace Encore.Game.DadaZererazo;

/// <summary>Adds to a venue what costs or brings money: its stands, its check list with boxes and props, and the offer fans.</summary>
internal static class VenueEconomy
{
    public static void Furnish(VenueScenery venue)
    {
        var plans = Assets.Load<CheckListPlans>("Idle/CheckLists");
        var plan = plans.venues.Entry(venue.Id, $"data/{plans.Path}.json: venues");
        var stands = venue.Art.Stands.Select((piece, index) => StandTemplate.AddStand(venue, piece, index + 1, plan.firstStand + index)).ToList();
        var entries = plans.EntriesOf(plan);
        var decorations = new Queue<Decoration>(venue.Decorations(entries.Count(static entry => entry.Type == MultiplierType.VisualUnlock)));
        var list = new CheckListController { initialCost = plan.initialCost, coefficient = plan.coefficient };
        foreach (var entry in entries)
        {
            var stand = stands.ElementAtOrDefault(entry.stand - 1);
            var box = entry.Type switch
            {
                MultiplierType.VisualUnlock => Gift(venue, UpgradeBox.Pink, decorations.Dequeue()),
                MultiplierType.StoreUnlock => Put(venue, UpgradeBox.Crate(), stand!.Object.Position.AsVector2()),
                _ when entry.prop.Length > 0 => Gift(venue, UpgradeBox.Gold, Prop(venue, entry, stand, plans.propId)),
                _ => null,
            };
            list.upgradesList.Add(new() { List = list, UpgradeData = entry.upgrade!, Multiplier = entry.multiplier, Store = stand, Box = box });
        }
        list.upgradesList.Add(new() { List = list, UpgradeData = plans.showpiece!, Box = Gift(venue, UpgradeBox.Gold, venue.Showpiece) });
        venue.Root.Add(list);
        foreach (var offer in BoostData.Current.offerFans) venue.Root.Children.Add(FanAdSlot.Declare(offer));
    }

    private static Decoration Prop(VenueScenery venue, CheckListPlans.Entry entry, StoreController? stand, int id)
    {
        var piece = venue.Prop(entry.prop);
        var type = entry.Type switch
        {
            MultiplierType.Earnings => PropController.PropType.StoreEarnings,
            MultiplierType.Timer => PropController.PropType.StoreTime,
            MultiplierType.DropLove => PropController.PropType.HeartDrops,
            _ => PropController.PropType.CoinDrops,
        };
        return new([StandTemplate.AddProp(venue, piece, new PropController { id = id, propType = type, store = stand })], piece.Place);
    }

    private static UpgradeBoxController Gift(VenueScenery venue, string wrapping, Decoration content)
    {
        var box = Put(venue, UpgradeBox.Gift(wrapping), content.Spot);
        box.items = content.Items;
        if (content.Spot.Y < FanAdSlot.GiftsBefore) box.Get<SortingGroup>()!.SortingLayer = FanAdSlot.Layer;
        return box;
    }

    private static UpgradeBoxController Put(VenueScenery venue, SceneObject box, Vector2 place)
    {
        box.Position = new(place, 0);
        return venue.Put(box).Get<UpgradeBoxController>()!;
    }
}
