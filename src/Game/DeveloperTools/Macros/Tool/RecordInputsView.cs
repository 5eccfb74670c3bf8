using Encore.Engine;

namespace Encore.Game.UI;

/// <summary>What the macro tool does: it records, uploads, and plays a macro by its number.</summary>
public sealed class RecordInputsView : Component
{
    /// <summary>All that can be seen of the tool. It leaves during a replay, whose taps are meant for the game.</summary>
    public required SceneObject panel;
    public required SceneObject saveReplay, menuMacros;
    public required Label timer;
    public required Button recButton, stopRectButton, uploadMacroButton, cancelMacroButton, downloadMacroButton;
    public required TextField userName, descriptionFile, macroId;

    private bool isRecording;
    private int shownSeconds;

    /// <summary>The tool steps aside while it is open.</summary>
    private Question? message;

    private static WriteReplayInputs Recorder => WriteReplayInputs.Instance;

    private static SaveReplayInputs Holder => SaveReplayInputs.Instance;

    public void StartRecording() => Recorder.StartRecording();

    public void StopRecording() => Recorder.StopRecording();

    public void SendAndUploadMacro()
    {
        if (Holder.IsReplayMacroEmpty())
        {
            uploadMacroButton.Refuse();
            Toast.Show("warning", SaveReplayInputs.Empty);
            return;
        }
        CheatsManager.UploadMacro(userName.Text, descriptionFile.Text, Holder.GetCurrentMacro(), Holder.dateTimeNow, GetIdOnUpload);
    }

    public void DownloadMacro()
    {
        if (macroId.TryWhole(out var id)) CheatsManager.DownloadMacro(id, ReplaySystemCheats.GetMacro);
    }

    public void CancelMacro() => saveReplay.Active = false;

    protected override void OnCreate()
    {
        (recButton.Clicked, stopRectButton.Clicked) = (StartRecording, StopRecording);
        (uploadMacroButton.Clicked, cancelMacroButton.Clicked, downloadMacroButton.Clicked) = (SendAndUploadMacro, CancelMacro, DownloadMacro);
        macroId.Submitted = _ => DownloadMacro();
    }

    protected override void OnEnable()
    {
        ReadReplayInputs.OnReading += HandleUI;
        panel.Active = !ReadReplayInputs.Instance.IsReading;
    }

    protected override void OnDisable() => ReadReplayInputs.OnReading -= HandleUI;

    protected override void OnUpdate()
    {
        // Cheats start and stop the recorder too.
        if (isRecording != Recorder.IsBusy) ChangeButton();
        if (message is not null && message.OrNone() is not { IsActiveAndEnabled: true })
        {
            message = null;
            panel.Active = !ReadReplayInputs.Instance.IsReading;
        }
        if (shownSeconds != Recorder.WholeSeconds) (shownSeconds, timer.Text) = (Recorder.WholeSeconds, Recorder.GetActualTimer());
    }

    private void ChangeButton()
    {
        isRecording = !isRecording;
        recButton.Object.Active = menuMacros.Active = saveReplay.Active = !isRecording;
        stopRectButton.Object.Active = isRecording;
    }

    private void HandleUI(bool isReading)
    {
        panel.Active = !isReading;
        saveReplay.Active = !isReading && !isRecording;
    }

    private void GetIdOnUpload(int id)
    {
        var text = $"The Uploaded Macro ID is: {id}";
        // Not every scene has popups.
        message = Question.Tell("Server Message", text, button: "Ok");
        if (message is null) Toast.Show("cloud-done", text, Toast.Long);
        else panel.Active = false;
    }
}
