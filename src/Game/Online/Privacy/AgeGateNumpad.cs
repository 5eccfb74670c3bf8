using Encore.Engine;

namespace Encore.Game;

/// <summary>The player's age, typed digit by digit with the mouse or the keyboard. It holds the last two digits.</summary>
public sealed class AgeGateNumpad : Component, IKeyInput
{
    public Label? ageText;

    /// <summary>Each enters the digit on its label.</summary>
    public List<Button> numPadButtons = [];
    public Button? backButton, okButton;

    /// <summary>What leaves with the answer; the keypad's own object if there is none.</summary>
    public SceneObject? agegateUI;
    public int ageInt;

    protected override void OnCreate()
    {
        foreach (var button in numPadButtons) button.Clicked = () => Type(button.Label!.Text[0] - '0');
        backButton?.Clicked = Erase;
        okButton?.Clicked += Accept;
        Show(0);
    }

    /// <summary>Each click takes the keyboard away.</summary>
    protected override void OnUpdate()
    {
        if (KeyboardFocus.Current is null) KeyboardFocus.Set(Object);
    }

    public void OnKey(KeyEvent e)
    {
        e.Used = true;
        if (e.Key is >= Key.D0 and <= Key.D9) Type(e.Key - Key.D0);
        else if (e.Key == Key.Backspace) Erase();
        else if (e.Key == Key.Enter) Accept();
        else e.Used = false;
    }

    public void Type(int digit)
    {
        Show(ageInt % 10 * 10 + digit);
        ageText?.Object.PunchScale(0.15f, 0.2f);
    }

    public void Erase() => Show(ageInt / 10);

    public void Accept()
    {
        if (ageInt == 0) return;
        Log.Info("AGE INT " + Numbers.Plain(ageInt));
        CCPA.SetAge(ageInt);
        (agegateUI ?? Object).Active = false;
    }

    private void Show(int age)
    {
        ageInt = age;
        ageText?.Text = age == 0 ? "- -" : Numbers.Plain(age);
        okButton?.Interactable = age > 0;
    }
}
