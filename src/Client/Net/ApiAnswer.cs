using System.Diagnostics.CodeAnalysis;
using static Tarvo.Model.ServerConfigModel;

namespace Tarvo.Model;

/// <summary>How one call ended. There is a record only after a success, or when a purchase failed.</summary>
public sealed record ApiAnswer<T>(RESPONSE_STATUS_KIND Kind, T? Record, string Title, string Message)
    where T : class
{
    [MemberNotNullWhen(true, nameof(Record))]
    public bool IsSuccess => Kind == RESPONSE_STATUS_KIND.SUCCESS;

    /// <summary>The record of a success.</summary>
    /// <exception cref="ConnectionErrorException">The call was no success. The player has been told already.</exception>
    public T OrThrow() => IsSuccess ? Record : throw new ConnectionErrorException(Kind);
}

public static class ApiAnswer
{
    /// <summary>Waits for a call that has to succeed.</summary>
    /// <exception cref="ConnectionErrorException">The call was no success. The player has been told already.</exception>
    public static async Task<T> OrThrow<T>(this Task<ApiAnswer<T>> call)
        where T : class => (await call).OrThrow();

    /// <summary>Waits for a call whose failure only means that there is nothing.</summary>
    /// <param name="log">What the developer reads then; {0} stands for the kind of failure.</param>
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
