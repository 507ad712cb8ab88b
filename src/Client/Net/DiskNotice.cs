namespace Tarvo.Model;

/// <summary>Tells the player that the disk is full or can't be written.</summary>
public sealed class DiskNotice
{
    public const string Title = "ディスクに書きこめません";
    public const string Advice = "ディスクの空き容量を確かめてください。";

    bool _isTold;

    /// <summary>For what is only missed after the game has ended.</summary>
    public void TellOnce()
    {
        if (!_isTold)
            Tell();
    }

    public void Tell()
    {
        _isTold = true;
        DialogManager.Tell(Title, "ログイン情報や設定を保存できませんでした。\n" + Advice).Forget();
    }
}
