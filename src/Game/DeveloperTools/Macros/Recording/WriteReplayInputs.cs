using System.Numerics;
using System.Text;
using Encore.Engine;
using static System.FormattableString;

namespace Encore.Game;

/// <summary>Writes down what the tester does with mouse or fingers as a macro. Keys, the wheel and passwords are left out.</summary>
public sealed partial class WriteReplayInputs : LastingSingleton<WriteReplayInputs>
{
    private readonly StringBuilder sb = new();
    private Routine? starting;
    private Vector2 writtenSize;

    /// <summary>Game time since the last gesture, and since the recording began.</summary>
    private float actualTime, timer;

    /// <summary>Raised after every line, with the whole text so far.</summary>
    public static event Action<string>? OnWritingInputs;

    public bool isWriting { get; private set; }

    /// <summary>Cleared, it pauses the recording and its clocks.</summary>
    public bool IsWriteAllowed { get; set; }

    /// <summary>Recording, or about to.</summary>
    public bool IsBusy => isWriting || starting is { IsRunning: true };

    public int WholeSeconds => (int)timer;

    public void StartRecording()
    {
        Toast.Show("video", "Recording starts in 1 second...", Toast.Long);
        End();
        starting = Delay(Begin, 1);
    }

    public void StopRecording()
    {
        Toast.Show("video", "Recording has being stopped", Toast.Long);
        End();
    }

    /// <summary>The upload itself is up to the tool's view.</summary>
    public void StopRecordingAndUpload() => StopRecording();

    public string GetActualTimer() => Invariant($"{WholeSeconds / 60:0}:{WholeSeconds % 60:00}");

    protected override void OnUpdate()
    {
        // Taps on the keys of the screen would spell a password.
        if (isWriting && IsWriteAllowed && VirtualKeyBoard.Instance.InputFieldSelected is not { IsSecret: true })
        {
            timer += Time.Delta;
            actualTime += Time.Delta;
            WatchFocus();
            WatchFingers();
        }
        else
        {
            ForgetGesture();
        }
    }

    private void Begin()
    {
        sb.Clear();
        writtenSize = default;
        SaveReplayInputs.Instance.ClearReplayMacro();
        SaveReplayInputs.Instance.dateTimeNow = Device.LocalNow;
        isWriting = IsWriteAllowed = true;
    }

    private void End()
    {
        starting?.Stop();
        WriteField();
        isWriting = IsWriteAllowed = false;
        actualTime = timer = 0;
    }

    /// <summary>Before the first gesture, and again if the window has got another size.</summary>
    private void WriteResolution()
    {
        if (writtenSize == Device.ScreenSize) return;
        writtenSize = Device.ScreenSize;
        WriteTxt($"Resolution {(int)writtenSize.X} x {(int)writtenSize.Y} @ {Device.RefreshRate}Hz");
    }

    private void WriteGesture(FormattableString line)
    {
        WriteTxt($"Wait {actualTime}");
        WriteTxt(line);
        actualTime = 0;
    }

    private void WriteTxt(FormattableString line)
    {
        sb.Append(Invariant(line)).Append('\n');
        OnWritingInputs?.Invoke(sb.ToString());
    }
}
