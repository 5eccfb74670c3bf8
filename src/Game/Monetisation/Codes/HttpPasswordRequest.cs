using System.Text.Json;
using System.Text.RegularExpressions;
using Encore.Engine;

namespace Encore.Game;

/// <summary>How an attempt with a code has ended.</summary>
public enum CodeOutcome { Granted, AlreadyUsed, OtherGame, Wrong, Unreachable, Unreadable }

/// <summary>Takes a code to the reward server and, if that does not know it, to the developers' cheats server.</summary>
public partial class HttpPasswordRequest : Component
{
    public required Button acceptButton;
    public required TextField inputField;

    /// <summary>The reward server knows the code; <see cref="LastOutcome"/> tells whether it was paid.</summary>
    public static event Action<RewardResponse>? OnSuccessCheat;

    /// <summary>Always with null; <see cref="LastOutcome"/> tells why.</summary>
    public static event Action<RewardResponse?>? OnFailCheat;

    public static CodeOutcome LastOutcome { get; private set; }

    public string inputText
    {
        get => inputField.Text;
        set => inputField.Text = value;
    }

    public void OnButtonClick()
    {
        if (inputText.Trim().Length > 0) RedeemCheat(inputText);
    }

    public static void RedeemCheat(string code)
    {
        var (word, parameter) = Split(code);
        CheatsManager.CleanParameters(parameter, out var parameters);
        CallSafeCodeCheat(word.ToLowerInvariant(), parameters);
    }

    public static void CallSafeCodeCheat(string cheat, string parameters)
    {
        if (!IsSendable(cheat))
        {
            Fail(CodeOutcome.Wrong);
            return;
        }
        // The form escapes the code a second time, and the server undoes both.
        var form = new WebForm { { "uuid", Device.Id }, { "reward", Uri.EscapeDataString(cheat.ToLowerInvariant()) } };
        var server = LocalServer.AddressOf(RewardServer.Name, ServiceSettings.Current.rewardServer);
        HttpRequestCore.Instance.HTTPPOST(server + RewardServer.ClaimPath, form, request => OnSuccess(request, cheat, parameters));
    }

    public static void OnSuccess(FinishedRequest request, string cheat, string parameters)
    {
        cheat = cheat.ToLowerInvariant();
        if (!TryRead(request, RewardResponseParser.ParseData, out var reply))
        {
            Fail(CodeOutcome.Unreadable);
        }
        else if (reply is { bundles: not null })
        {
            Log.Info("Success");
            LastOutcome = PasswordController.Settle(reply, cheat);
            if (OnSuccessCheat is { } listeners) listeners(reply);
            else Toast.Show("gift", CodeTexts.Explain(LastOutcome, reply));
        }
        else
        {
            if (reply is null) Log.Info("Cheats server response invalid " + OutsideText.Plain(request.Text));
            // Without the reward server's word the code is not known to be wrong.
            CallZevraCheat(cheat, parameters, reply is not null && request.StatusCode < 500 ? CodeOutcome.Wrong : Silence(request));
        }
    }

    /// <param name="cheat">The cheat's name.</param>
    /// <param name="parameters">What it is given, with commas between.</param>
    /// <param name="ifRefused">What the player hears if this server does not know it.</param>
    public static void CallZevraCheat(string cheat, string parameters, CodeOutcome ifRefused = CodeOutcome.Wrong)
    {
        // What this server answers changes the save, so nobody on the way may be able to answer in its place.
        var server = CheatsManager.productionDomain;
        if (!IsSendable(cheat) || !HttpRequestCore.IsPrivate(server))
        {
            Fail(ifRefused);
            return;
        }
        Dictionary<string, string> query = [];
        if (CheatsManager.IsEnrolled) query["dui"] = Device.Id;
        query["bundleName"] = AppInfo.Identifier;
        query["version"] = AppInfo.Version;
        query["lrc"] = Numbers.Plain(CheatsManager.GetCheatUses(cheat));
        if (parameters.Length > 0) query["params"] = parameters;
        HttpRequestCore.Instance.HTTPGET($"{server}/game/redeem/{Uri.EscapeDataString(cheat)}", query, request => OnSuccessNew(request, cheat, ifRefused));
    }

    public static void OnSuccessNew(FinishedRequest request, string cheat, CodeOutcome ifRefused = CodeOutcome.Wrong)
    {
        if (!TryRead(request, CheatDefinition.CheatResponseParser.ParseData, out var reply))
        {
            Fail(CodeOutcome.Unreadable);
        }
        else if (reply is null)
        {
            Log.Info(request.Succeeded ? "ZevraCheats server response invalid" : "Error: " + request.Error);
            Fail(Silence(request));
        }
        else if (reply is { success: 1, bundle.json: { } definition })
        {
            Log.Info("Success");
            CheatsManager.RedeemJSONCheats(definition, cheat);
        }
        else
        {
            Log.Info("Error : " + OutsideText.Plain(request.Text));
            Fail(ifRefused);
        }
    }

    protected override void OnCreate() => acceptButton.Clicked = OnButtonClick;

    /// <summary>The code, and what follows it after a blank.</summary>
    protected static (string Code, string? Parameter) Split(string text) =>
        CodeAndParameter().Match(text.Trim()) is { Success: true } match ? (match.Groups[1].Value, match.Groups[2].Value) : (text.Trim(), null);

    /// <summary>Dots would lead to another path of the cheats server, however they are escaped.</summary>
    private static bool IsSendable(string code) => code is not ("" or "." or "..");

    private static CodeOutcome Silence(FinishedRequest request) => request.Succeeded ? CodeOutcome.Unreadable : CodeOutcome.Unreachable;

    private static bool TryRead<T>(FinishedRequest request, Func<string, T?> parse, out T? reply) where T : class
    {
        try
        {
            reply = parse(request.Text);
            return true;
        }
        catch (JsonException error)
        {
            Log.Warning($"{error.Message} {OutsideText.Plain(request.Text)}");
            reply = null;
            return false;
        }
    }

    private static void Fail(CodeOutcome why)
    {
        LastOutcome = why;
        if (OnFailCheat is { } listeners) listeners(null);
        else Toast.Show("warning", CodeTexts.Explain(why));
    }

    [GeneratedRegex(@"^([a-zA-ZñÑ0-9\-_@]*)\s+(.*)")]
    private static partial Regex CodeAndParameter();
}
