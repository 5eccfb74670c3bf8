using System.Numerics;

namespace Encore.Engine;

/// <summary>A button that shows the chosen one of several texts in its <see cref="Button.Label"/>, and opens a list of them all.</summary>
public sealed class DropDown : Button, ICancel
{
    private const float Distance = 8;

    private IReadOnlyList<string> options = [];
    private int chosen;
    private SceneObject? list;

    public IReadOnlyList<string> Options
    {
        get => options;
        set
        {
            options = value;
            Close();
            ShowChosen();
        }
    }

    /// <summary>Called with the index of the new choice when the player or the game changed it.</summary>
    public Action<int>? Changed { get; set; }

    public int Chosen
    {
        get => chosen;
        set
        {
            if (chosen == value) return;
            SetSilently(value);
            if (HasObject) Changed?.Invoke(value);
        }
    }

    /// <summary>Makes a row of the list, with a button on it, from its text and whether it is the chosen one.</summary>
    public required Func<string, bool, SceneObject> MakeRow { get; init; }

    /// <summary>Lies behind the rows.</summary>
    public Picture? ListPicture { get; init; }

    /// <summary>A longer list scrolls.</summary>
    public float LongestList { get; set; } = 520;

    public bool IsOpen => list.IsAlive();

    /// <summary>Shows a choice without telling anyone.</summary>
    public void SetSilently(int index)
    {
        chosen = index;
        ShowChosen();
    }

    public void Open()
    {
        if (IsOpen || options.Count == 0 || Canvas.RootOf(Object) is not { } canvas) return;
        var padding = ListPicture?.Content ?? default;
        var rows = new SceneObject("Rows") { Components = { new Column() } };
        for (var i = 0; i < options.Count; i++)
        {
            var index = i;
            var row = MakeRow(options[i], i == chosen);
            row.GetInChildren<Button>(includeInactive: true)?.Clicked += () => Choose(index);
            rows.Children.Add(row);
        }
        list = new SceneObject("Drop-down list")
        {
            Layout = Place.Fill(),
            Components = { new Button { Bounces = false, Clicked = Close } },
            Children =
            {
                new SceneObject("Panel")
                {
                    Components = { new Image { Picture = ListPicture, CatchesPointer = true } },
                    Children =
                    {
                        new SceneObject("View")
                        {
                            Layout = Place.Fill(padding.Left, padding.Top, padding.Right, padding.Bottom),
                            Components = { new ScrollView().As(out var view) },
                            Children = { rows },
                        },
                    },
                }.As(out var panel),
            },
        };
        panel.Layout = new RectLayout { Anchor = Vector2.Zero, Pivot = Vector2.Zero, Size = new Vector2(Object.Size.X, 0) };
        list.Parent = canvas.Object;
        World.Current.SettleLayout();
        PutBeside(panel, canvas.Object, rows.Size.Y + padding.Top + padding.Bottom);
        World.Current.SettleLayout();
        if (chosen >= 0 && chosen < rows.Children.Count) view.Reveal(rows.Children[chosen], atOnce: true);
        // Escape is for the list now.
        KeyboardFocus.Set(Object);
    }

    public void Close()
    {
        if (IsOpen) list!.Remove();
        list = null;
    }

    public void OnCancel()
    {
        Close();
        KeyboardFocus.Clear();
    }

    protected override void OnClick()
    {
        base.OnClick();
        Open();
    }

    protected internal override void OnCreate()
    {
        base.OnCreate();
        ShowChosen();
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        Close();
    }

    protected internal override void OnResize() => Close();

    /// <summary>Below the button if there is room, else above it.</summary>
    private void PutBeside(SceneObject panel, SceneObject canvas, float wanted)
    {
        var min = canvas.ToLocal(Object.ToWorld(Object.LocalRect.Min)) - canvas.LocalRect.Min;
        var max = canvas.ToLocal(Object.ToWorld(Object.LocalRect.Max)) - canvas.LocalRect.Min;
        var below = min.Y - 2 * Distance;
        var above = canvas.Size.Y - max.Y - 2 * Distance;
        wanted = Math.Min(wanted, LongestList);
        var goesUp = below < wanted && above > below;
        var height = Math.Min(wanted, goesUp ? above : below);
        panel.Layout!.Size = new Vector2(max.X - min.X, height);
        panel.Layout.Position = new Vector2(min.X, goesUp ? max.Y + Distance : min.Y - Distance - height);
    }

    private void Choose(int index)
    {
        Close();
        Chosen = index;
    }

    private void ShowChosen()
    {
        Label?.Text = chosen >= 0 && chosen < options.Count ? options[chosen] : "";
    }
}
