using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// The things of the pull pass by in a strip. Each shows as a dark shape until it is its turn.
public partial class BFD_GatchaRiro
{
    private const float CardPlace = 360, LongestLook = 2, GridPicture = 76;

    /// <summary>Moves sideways, so that the thing whose turn it is stands in the middle.</summary>
    public SceneObject itemList = null!;

    /// <summary>Shows them all once more, beside the idol. Its card is there only while it holds any.</summary>
    public SceneObject gridConsumables = null!, gridCard = null!;

    /// <summary>Sparks around the thing in the middle.</summary>
    public ParticleEmitter particleOpen = null!;

    private readonly List<(SceneObject Card, Silhouette Shape, SceneObject Name)> cards = [];

    private SceneObject? photoCard;

    /// <summary>A new photo card of the idol lies beside the other things. That of a second copy takes its place.</summary>
    internal void ShowPhotoCard((int Index, bool IsKnown) card)
    {
        if (card.IsKnown) return;
        photoCard?.Remove();
        photoCard = Kit.Frame("cell", Kit.Image(riroData!.photoCards[card.Index], GridPicture, GridPicture));
        gridConsumables.Children.Add(photoCard);
        gridCard.Active = true;
    }

    private void FillStrip(List<InventoryItemData> things)
    {
        itemList.Children.RemoveAll();
        gridConsumables.Children.RemoveAll();
        photoCard = null;
        gridCard.Active = things.Count > 0;
        cards.Clear();
        itemList.Position = new Vector3(CardPlace, 0, 0);
        foreach (var thing in things)
        {
            var shape = new Silhouette();
            var card = ItemCard.Declare(cards.Count).At(Place.Center(220, 282, cards.Count * CardPlace));
            itemList.Children.Add(card);
            card.Get<ItemCard>()!.Show(thing);
            card.Get<ItemCard>()!.Thing.Add(shape);
            var name = card.GetInChildren<Label>()!.Object.Off();
            cards.Add((card, shape, name));
            gridConsumables.Children.Add(Kit.Frame("cell", ItemPicture.Declare(thing, GridPicture)));
        }
    }

    private IEnumerator<Wait> ShowThings()
    {
        anim.SetTrigger("ItemEnter");
        yield return Wait.Seconds(0.5f);
        for (var i = 0; i < cards.Count; i++)
        {
            var (card, shape, name) = cards[i];
            itemList.MoveTo(new Vector3(-i * CardPlace, 0, 0), 0.2f, Easing.Linear);
            yield return Wait.Seconds(0.2f);
            card.ScaleTo(1.6f, 0.3f, Easing.OutBack);
            shape.Light(1);
            name.Active = true;
            particleOpen.Play();
            PlaySound(SFX_Item);
            for (var left = LongestLook; left > 0 && !IsNext; left -= Time.Delta) yield return Wait.NextFrame;
            if (IsNext)
            {
                nextUntil = 0;
                shape.Light(0);
                particleOpen.Clear();
                particleOpen.Play();
                yield return Wait.Seconds(0.2f);
            }
            card.ScaleTo(1, 0.2f, Easing.OutCubic);
        }
        anim.SetTrigger("ItemExit");
        yield return Wait.Seconds(0.5f);
    }
}
