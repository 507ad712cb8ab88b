using System.Diagnostics.CodeAnalysis;

namespace Tarvo.Server;

/// <summary>Ends a call for a reason that the player can cause and should read about. Nothing that the call has changed is saved.</summary>
public sealed class Refusal(string message, string title = "エラー", AppStatus status = AppStatus.Dialog) : Exception(message)
{
    public string Title { get; } = title;
    public AppStatus Status { get; } = status;

    /// <summary>The body. Clients read it for a single status: maintenance.</summary>
    public object? Body { get; init; }

    /// <summary>Refuses the call unless the condition holds. The compiler then knows that it does.</summary>
    public static void Unless([DoesNotReturnIf(false)] bool condition, string message)
    {
        if (!condition)
            throw new Refusal(message);
    }

    /// <summary>For requests that the game itself never sends: missing keys, wrong types, unknown codes.</summary>
    public static Refusal BadRequest() => new("リクエストの内容が正しくありません。");

    /// <summary>For an unknown token. Usually the player has logged in elsewhere since.</summary>
    public static Refusal UnknownClient() =>
        new(
            "ログイン情報が無効です。\nほかのパソコンではじめた場合は、\nそちらで続けてください。\n\nタイトル画面に戻ります。",
            status: AppStatus.UnknownClient
        );
}
