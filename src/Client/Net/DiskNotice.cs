namespace Tarvo.Model;

/// <summary>Tells the player that the disk is full or can't be written.</summary>
public sealed class DiskNotice
{
    public const string Title = "ディスクに書きこめません";
    public const string Advice = "ディスクの空き容量と書きこみ権限を確かめてください。";

    /// <summary>Ends when the player has read it; null before the first.</summary>
    Task? _telling;

    /// <summary>For what is only missed after the game has ended.</summary>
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
