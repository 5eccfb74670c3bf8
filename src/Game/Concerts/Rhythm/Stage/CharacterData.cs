/*
 * Holds one performer's name key, id and mood pictures, and can build them from a catalogue idol
 * through Of. Character uses the id to look the idol up again, and compares the idle picture with
 * the catalogue's body image to decide between the dancing figure and a sprite. Id and idle
 * picture therefore belong together.
 */
using Encore.Engine;

namespace Encore.Game.TapBeat;

/// <summary>Somebody who can play: an idol, as the catalogue knows her or him, with a picture for each mood.</summary>
public sealed class CharacterData : DataAsset
{
    public string nameKey = "";

    /// <summary>The idol's id.</summary>
    public int id;
    /// <summary>
    /// Each picture may be null, and nothing here puts another in its place.
    /// </summary>
    public Picture? portraitSprite, idleSprite, happySprite, embarrasedSprite, sadSprite;

    public string NameKey => nameKey;
    public int Id => id;
    public Picture? PortraitSprite => portraitSprite;
    public Picture? IdleSprite => idleSprite;
    public Picture? HappySprite => happySprite;
    public Picture? EmbarrasedSprite => embarrasedSprite;
    public Picture? SadSprite => sadSprite;

    public void SetNameKey(string value) => nameKey = value;
    public void SetId(int value) => id = value;
    public void SetPortraitSprite(Picture? value) => portraitSprite = value;
    /// <summary>
    /// Giving an idol a picture other than its BodyImage makes Character.SetData show it as a
    /// sprite instead of the dressed figure.
    /// </summary>
    public void SetIdleSprite(Picture? value) => idleSprite = value;
    public void SetHappySprite(Picture? value) => happySprite = value;
    public void SetEmbarrasedSprite(Picture? value) => embarrasedSprite = value;
    public void SetSadSprite(Picture? value) => sadSprite = value;

    /// <summary>Every idol of the catalogue can play.</summary>
    public static CharacterData Of(RiroInventoryItemData idol) => new()
    {
        nameKey = idol.Name,
        id = idol.id,
        portraitSprite = idol.Portrait,
        idleSprite = idol.BodyImage,
        happySprite = IdolPictures.Mood(idol, "Happy"),
        embarrasedSprite = IdolPictures.Mood(idol, "Shy"),
        sadSprite = IdolPictures.Mood(idol, "Sad"),
    };
}
