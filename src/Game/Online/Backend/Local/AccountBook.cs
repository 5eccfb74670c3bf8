using System.Text.Json;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The accounts of this computer and who is signed in, as they stand in their file.</summary>
internal sealed class AccountBook
{
    public const string FileName = "backend/accounts.json";

    /// <summary>The account service's stand-in reads the file too.</summary>
    private static readonly Lock InUse = new();

    public List<Account> accounts = [];
    public string? signedIn, tokenHash;

    public Account? Current() => accounts.Find(account => account.id == signedIn);

    public Account? WithEmail(string email) =>
        accounts.Find(account => account.password is not null && string.Equals(account.email, email, StringComparison.OrdinalIgnoreCase));

    public Account? WithPlayer(string playerId) => accounts.Find(account => account.providers.Exists(provider => provider.UserId == playerId));

    public Account Add()
    {
        accounts.Add(new Account { id = Guid.NewGuid().ToString("N") });
        return accounts[^1];
    }

    /// <summary>Null signs out. A guest who leaves can never come back, so nothing of it is kept.</summary>
    public void SignIn(Account? account)
    {
        if (Current() is var last && last == account) return;
        if (last?.ToUser().IsAnonymous == true) accounts.Remove(last);
        (signedIn, tokenHash) = (account?.id, null);
    }

    /// <summary>Reads the book, lets somebody use it, and writes it if that changed it.</summary>
    public static T Use<T>(Storage storage, Func<AccountBook, T> use)
    {
        lock (InUse)
        {
            var book = Read(storage);
            var before = GeneralJson.Write(book);
            var result = use(book);
            if (GeneralJson.Write(book) is var after && after != before) storage.WriteText(FileName, after);
            return result;
        }
    }

    private static AccountBook Read(Storage storage)
    {
        if (storage.ReadText(FileName) is not { } text) return new AccountBook();
        try
        {
            if (GeneralJson.Read<AccountBook>(text) is { accounts: { } all } book && all.TrueForAll(static account => account?.IsWhole() == true)) return book;
        }
        catch (JsonException)
        {
            // Put aside like any other damage.
        }
        var aside = Enumerable.Range(1, int.MaxValue).Select(static n => $"backend/accounts-damaged-{Numbers.Plain(n)}.json").First(name => !storage.Exists(name));
        storage.Move(FileName, aside);
        Log.Warning($"The accounts cannot be read; they are kept as \"{aside}\".");
        return new AccountBook();
    }
}

internal sealed class Account
{
    public string id = "", name = "", email = "";
    public PasswordHash? password;

    /// <summary>The ways in besides the password.</summary>
    public List<ProviderInfo> providers = [];
    public string? resetHash;
    public DateTime resetUntil;

    /// <summary>The id becomes part of file names.</summary>
    public bool IsWhole() =>
        Guid.TryParseExact(id, "N", out _) && name is not null && email is not null && password?.IsWhole() != false
        && providers?.TrueForAll(static provider => provider is { ProviderId: not null, UserId: not null, DisplayName: not null }) == true;

    /// <summary>The first provider decides where the cloud copy lies, and a sync folder reaches further than this computer.</summary>
    public BackendUser ToUser() => new(id, name, email,
        [new(ProviderIds.Backend, id, name), .. providers, .. password is null ? [] : (ProviderInfo[])[new(ProviderIds.Password, email, name)]]);
}
