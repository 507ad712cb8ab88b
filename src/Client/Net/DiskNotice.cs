namespace Tarvo.Model;

/// <summary>Tells the player that the disk is full or not writable.</summary>
public sealed class DiskNotice
{
    public const string Title = "ディスクに書きこめません";
    public const string Advice = "ディスクの空き容量と書きこみ権限を確かめてください。";

    /// <summary>Completes when the player has closed the message; null before the first one.</summary>
    Task? _telling;

    /// <summary>For data whose loss only shows after a restart, so that one message is enough.</summary>
    public void TellOnce()
    {
        if (_telling is null)
            Tell();
    }

    public void Tell()
    {
        if (_telling is { IsCompleted: false })
            return;
        _telling = DialogManager.Tell(
            Title,
            "ログイン情報や設定を保存できませんでした。\n" + Advice,
            DialogManager.DialogLayerTypes.NORMAL
        );
        _telling.Forget();
    }
}
