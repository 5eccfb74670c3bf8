using Encore.Engine;

namespace Encore.Game;

/// <summary>Who can speak in scripts: every idol by first name, visitors of the academy, and voices without a body.</summary>
internal static class Speakers
{
    /// <summary>Stands for whichever idol a command names by id.</summary>
    public const string AnyIdol = "Idol";

    public const string Narrator = "Narrator";

    public static void Declare()
    {
        Declare(AnyIdol, "");
        Declare(Narrator, "", dialog: Narrator);
        foreach (var idol in CharacterTable.Current.Idols) Declare(idol.FirstName, "@Idol_" + idol.FirstName, idol.Look, PitchOf(idol.Personality));
        DeclareVisitor("Juno", 101, 1.15f);
        DeclareVisitor("Otto", 102, 0.9f);
        DeclareVisitor("Tilly", 103, 1.35f);
        DeclareVisitor("Bram", 104, 0.8f);
        DeclareVisitor("Mila", 106, 1.05f);
        DeclareVisitor("Poppy", 108, 1.25f);
        DeclareVisitor("Fay", 109, 0.95f);
        // Tables name characters as scripts do.
        Assets.AddLoader(static name => Assets.Find<Template>($"{CharactersAssetRecord.Folder}/{name}")?.Get<ZevraCharacter>());
    }

    /// <summary>How high the voices of a kind of idol are.</summary>
    public static float PitchOf(Personality personality) => personality switch
    {
        Personality.Sweet => 1.3f,
        Personality.Sassy => 1.18f,
        Personality.Sport => 1.08f,
        Personality.Sad => 0.86f,
        Personality.Sexy => 0.76f,
        _ => 1,
    };

    /// <summary>Somebody from the crowd of fans.</summary>
    private static void DeclareVisitor(string name, int fan, float pitch) => Declare(name, "@Speaker_" + name, CharacterTable.Current.Fans.Find(f => f.Id == fan)!.Look, pitch);

    /// <param name="name">For scripts and tables; players read <paramref name="shown"/>.</param>
    private static void Declare(string name, string shown, FigureLook? look = null, float pitch = 1, string? dialog = null) =>
        Assets.Declare($"{CharactersAssetRecord.Folder}/{name}", () => new SceneObject(name)
        {
            Components =
            {
                new ZevraCharacter
                {
                    NameText = name, Look = look, VoicePitch = pitch, SetSayDialog = dialog, isSaveManagerValue = true, characterNameText = shown,
                    dressDataCollection = Assets.Find<ActorDressDataCollection>("ActorDresses/" + name),
                },
            },
        });
}
