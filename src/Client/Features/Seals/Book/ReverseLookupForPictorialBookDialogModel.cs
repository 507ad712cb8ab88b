namespace Tarvo.Model;

/// <summary>Tells the album's look at a seal what the list of its places does, so that both go and come together.</summary>
public sealed class ReverseLookupForPictorialBookDialogModel : BaseModel
{
    Signal _hideCommand = new();
    Signal _closeCommand = new();
    Signal _showCommand = new();

    /// <summary>One of the places is shown for a while.</summary>
    public Observable<Unit> HideCommand => _hideCommand;

    /// <summary>The player has gone to a place.</summary>
    public Observable<Unit> CloseCommand => _closeCommand;

    /// <summary>The list is back.</summary>
    public Observable<Unit> ShowCommand => _showCommand;

    public void Initialize()
    {
        DisposeCommand();
        (_hideCommand, _closeCommand, _showCommand) = (new(), new(), new());
    }

    public void DisposeCommand()
    {
        _hideCommand.Dispose();
        _closeCommand.Dispose();
        _showCommand.Dispose();
    }

    public void ExecuteHideCommand() => _hideCommand.Send();

    public void ExecuteCloseCommand() => _closeCommand.Send();

    public void ExecuteShowCommand() => _showCommand.Send();
}
