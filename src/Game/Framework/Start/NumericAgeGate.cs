using Encore.Engine;

namespace Encore.Game;

/// <summary>The player's age, typed digit by digit with the mouse or the keyboard.</summary>
public sealed class NumericAgeGate : Component, IKeyInput
{
    private const int Oldest = 99;

    public Label? ageTxt;
    public Button? okButton;

    private int age;

    protected override void OnStart() => Show();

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
        if (age * 10 + digit > Oldest) return;
        age = age * 10 + digit;
        Show();
        ageTxt?.Object.PunchScale(0.15f, 0.2f);
    }

    public void Erase()
    {
        age /= 10;
        Show();
    }

    public void Accept()
    {
        if (age == 0) return;
        Settings.AgeGate.Store(age);
        Object.Active = false;
    }

    private void Show()
    {
        ageTxt?.Text = age == 0 ? "- -" : Numbers.Plain(age);
        okButton?.Interactable = age > 0;
    }
}
