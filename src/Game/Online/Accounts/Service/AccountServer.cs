/*
 * Answers the requests that GraphqlServices sends, from JSON files in local storage. The token is
 * looked up in the account book first, and the id found there names the file to work on. The
 * operation's name and payload then choose what happens, and each result is wrapped as data or
 * errors, the two fields of GraphReply.
 */
using System.Text.Json;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Stands in for the account service: one file for each account of this computer, reached only with that account's token.</summary>
internal sealed class AccountServer(Storage storage) : ILocalService
{
    private sealed record Operation(string? OperationName, Variables? Variables);

    private sealed record Variables(User? Payload);

    public static string FileOf(string accountId) => $"backend/users/{accountId}.json";

    public LocalReply Answer(LocalRequest request)
    {
        if (request.Method != "POST") return LocalReply.NotFound;
        if (AccountBook.Use(storage, book => Secrets.Matches(book.tokenHash, request.BearerToken) ? book.Current()?.id : null) is not { } id)
            return Refuse("Not signed in.", 401);
        try
        {
            var operation = GeneralJson.Read<Operation>(request.Text);
            // CreateUser answers false and leaves the file alone if there is one; UpdateUser
            // answers a null record if there is none. Either of them without a payload falls
            // through to the 400.
            return (operation?.OperationName, operation?.Variables?.Payload) switch
            {
                ("CurrentUser", _) => Data(new CurrentUserResponse { me = GeneralJson.Read<User>(storage.ReadText(FileOf(id))) }),
                ("CreateUser", { } user) => Data(new CreateUserResponse { createUser = !storage.Exists(FileOf(id)) && Write(id, user) is not null }),
                ("UpdateUser", { } user) => Data(new CurrentUserResponse { me = storage.Exists(FileOf(id)) ? Write(id, user) : null }),
                ("ScheduleUserDelete", _) => Delete(id),
                _ => Refuse("No such operation.", 400),
            };
        }
        catch (JsonException)
        {
            return Refuse("The request or the record cannot be read.", 400);
        }
        catch (IOException error)
        {
            return Refuse(error.Message, 500);
        }
    }

    /// <summary>Answers who was written, without sending the save back.</summary>
    private User Write(string id, User user)
    {
        // The account's id replaces whatever uid the payload had. The file is written whole, so a
        // field that the payload lacks is not carried over from the old record.
        user.uid = id;
        storage.WriteText(FileOf(id), GeneralJson.Write(user));
        return new User { uid = id };
    }

    private LocalReply Delete(string id)
    {
        storage.Delete(FileOf(id));
        return Data(new ScheduleUserDeleteResponse { scheduleUserDelete = true });
    }

    /// <summary>
    /// The parameter's name becomes the name of the JSON property, so renaming it changes the
    /// reply.
    /// </summary>
    private static LocalReply Data<T>(T data) => LocalReply.Json(new { data });

    private static LocalReply Refuse(string message, int status) => LocalReply.Json(new { errors = (GraphError[])[new() { message = message }] }, status);
}
