using System.Diagnostics.CodeAnalysis;

namespace Tarvo.Server.Api;

/// <summary>
/// Ends a call in a way that the player can cause and should read about. Nothing that the call changed is kept.
/// </summary>
public sealed class Refusal(string message, string title = "エラー", AppStatus status = AppStatus.Dialog) : Exception(message)
{
    public string Title { get; } = title;
    public AppStatus Status { get; } = status;

    /// <summary>The body, for the one status whose body is read: maintenance.</summary>
    public object? Body { get; init; }

    /// <summary>Refuses unless the condition holds; afterwards the compiler knows it too.</summary>
    public static void Unless([DoesNotReturnIf(false)] bool condition, string message)
    {
        if (!condition)
            throw new Refusal(message);
    }

    /// <summary>For requests that the game itself never sends: missing keys, wrong types, unknown codes.</summary>
    public static Refusal BadRequest() => new("リクエストの内容が正しくありません。");

    /// <summary>For a token that the server doesn't know, or no longer: mostly because the player has begun elsewhere since.</summary>
    public static Refusal UnknownClient() =>
        new(
            "ログイン情報が無効です。\nほかのパソコンではじめた場合は、\nそちらで続けてください。\n\nタイトル画面に戻ります。",
            status: AppStatus.UnknownClient
        );
}
