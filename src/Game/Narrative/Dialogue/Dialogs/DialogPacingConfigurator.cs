using Encore.Engine;

namespace Encore.Game;

/// <summary>Sets how fast a dialog writes, from the text that it is about to show. Without one the writer alone decides.</summary>
public abstract class DialogPacingConfigurator : Component
{
    protected SayDialog? dialog;
    protected DialogInput? dialogInput;
    protected Writer? writer;

    protected override void OnCreate()
    {
        dialog = Get<SayDialog>();
        dialogInput = Get<DialogInput>();
        writer = Get<Writer>();
    }

    public abstract void ConfigurePacing(string finalText);
}
