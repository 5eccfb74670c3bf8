using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>A player's computer: a folder on which the game can be started again and again. Only one of them runs at a time.</summary>
internal sealed class Computer : IDisposable
{
    private HeadlessHost? running;
    private DateTime clock = new(2025, 6, 2, 10, 0, 0);

    public string Folder { get; } = Directory.CreateTempSubdirectory("encore-").FullName;

    public TimeSpan UtcOffset { get; init; }

    public HeadlessHost Host => running!;

    /// <summary>Starts the game, ending the run before.</summary>
    /// <param name="age">Null: not asked yet.</param>
    /// <param name="inAcademy">Else the stage stays empty but for the popups.</param>
    /// <param name="prepare">Changes settings before anything reads them.</param>
    public HeadlessHost Start(int? age = 30, bool inAcademy = false, Action? prepare = null)
    {
        Stop();
        running = new HeadlessHost(EncoreGame.Definition with
        {
            Declare = () =>
            {
                TutorialManager.TeachesNewPlayers = false;
                PasswordHash.NewRounds = 1;
                EncoreGame.Definition.Declare();
                Scenes.Define(new SceneDefinition("stage", -2, ZevraObjects.Declare));
                if (age is { } years) Preferences.SetInt(CCPA.AgeKey, years);
                prepare?.Invoke();
            },
        }, Folder)
        { LocalNow = clock, UtcOffset = UtcOffset };
        running.Start("stage");
        if (inAcademy)
        {
            if (SaveManager.GetPersistentVariable(SaveVariables.PlayerAvatar, "") is "")
                SaveManager.SetPersistentVariable(SaveVariables.PlayerAvatar, """{"position":{"x":-1,"y":1.8,"z":10},"myName":"Robin"}""");
            Scenes.Load(AcademyScene.Name);
            Assert.True(running.RunUntil(static () => ZTGameManager.Instance?.userIdolsManager!.MyIdols.Count > 0 && ZTGameManager.AreRoomsFurnished()));
        }
        running.Run(inAcademy ? 2 : 0.5f);
        return running;
    }

    /// <param name="isKilled">Only what has reached the disk by now is left.</param>
    public void Stop(bool isKilled = false)
    {
        if (running is null) return;
        clock = running.LocalNow.AddMinutes(1);
        if (!isKilled) running.Quit();
        running.Dispose();
        running = null;
    }

    /// <summary>Presses the button in front that shows a text, and waits for what comes of it.</summary>
    public void Press(string text, int which = 0)
    {
        var buttons = Zevra.PopUp!.Top!.Object.GetAllInChildren<Button>().Where(button => button.Object.GetInChildren<Label>()?.Shown == text);
        Host.Click(buttons.ElementAt(which).Object);
        Host.Run(1);
    }

    /// <summary>Types over what the fields in front hold, from the first on.</summary>
    public void Fill(params string[] texts)
    {
        foreach (var (field, text) in Zevra.PopUp!.Top!.Object.GetAllInChildren<TextField>().Zip(texts))
        {
            field.Text = "";
            Host.Click(field.Object);
            if (text.Length > 0) Host.Type(text);
        }
    }

    /// <summary>All that the popup in front says.</summary>
    public static string Words => string.Join('\n', Zevra.PopUp!.Top!.Object.GetAllInChildren<Label>().Select(static label => label.Shown));

    public void Open(string popup)
    {
        Zevra.PopUp!.CloseAll();
        Zevra.PopUp.PresentPopup<ModalWithClosePopup>(popup);
        Host.Run(1);
    }

    public void Register(string email = "robin@example.org", string password = "open sesame")
    {
        Open(AccountScreen.Name);
        Fill("Robin", email, password);
        Press("Create account");
    }

    public void UseFolder(string folder, string profile = "Robin")
    {
        Open(AccountScreen.Name);
        Press("Use a sync folder");
        Fill(folder, profile);
        Press("Use this folder");
        Host.Run(0.5f);
    }

    public void Dispose()
    {
        running?.Dispose();
        Directory.Delete(Folder, recursive: true);
    }
}
