using System.Globalization;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The player's age, typed digit by digit with the mouse or the keyboard.</summary>
public sealed class NumericAgeGate : Component
{
    private const int Oldest = 99;

    public Label? ageTxt;
    public Button? okButton;

    private int age;

    protected override void OnStart() => Show();

    protected override void OnUpdate()
    {
        for (var digit = 0; digit <= 9; digit++)
            if (Input.IsPressed(Key.D0 + digit)) Type(digit);
        if (Input.IsPressed(Key.Backspace)) Erase();
        if (Input.IsPressed(Key.Enter)) Accept();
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
        if (ageTxt is not null) ageTxt.Text = age == 0 ? "- -" : age.ToString(CultureInfo.InvariantCulture);
        if (okButton is not null) okButton.Interactable = age > 0;
    }
}
