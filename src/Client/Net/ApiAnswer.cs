using System.Diagnostics.CodeAnalysis;
using static Tarvo.Model.ServerConfigModel;

namespace Tarvo.Model;

/// <summary>The result of a server call. It has a record only after a success or a failed purchase.</summary>
public sealed record ApiAnswer<T>(RESPONSE_STATUS_KIND Kind, T? Record, string Title, string Message)
    where T : class
{
    [MemberNotNullWhen(true, nameof(Record))]
    public bool IsSuccess => Kind == RESPONSE_STATUS_KIND.SUCCESS;

    /// <summary>Returns the record of a successful call.</summary>
    /// <exception cref="ConnectionErrorException">The call failed. The player has already been told.</exception>
    public T OrThrow() => IsSuccess ? Record : throw new ConnectionErrorException(Kind);
}

public static class ApiAnswer
{
    /// <summary>Awaits a call that has to succeed.</summary>
    /// <exception cref="ConnectionErrorException">The call failed. The player has already been told.</exception>
    public static async Task<T> OrThrow<T>(this Task<ApiAnswer<T>> call)
        where T : class => (await call).OrThrow();

    /// <summary>Awaits a call, and returns null if it fails.</summary>
    /// <param name="log">The log line for a failure, in which {0} is replaced by its kind. Empty for none.</param>
    public static async Task<T?> OrNothing<T>(this Task<ApiAnswer<T>> call, string log = "")
        where T : class
    {
        var answer = await call;
        if (answer.IsSuccess)
            return answer.Record;
        if (log.Length > 0)
            Log.Error(log.Replace("{0}", answer.Kind.ToString()));
        return null;
    }
}
