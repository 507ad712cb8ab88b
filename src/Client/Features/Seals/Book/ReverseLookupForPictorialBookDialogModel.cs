namespace Tarvo.Model;

/// <summary>Connects the album's seal dialog with the list of places for that seal. Both hide, return and close together.</summary>
public sealed class ReverseLookupForPictorialBookDialogModel : BaseModel
{
    Signal _hideCommand = new();
    Signal _closeCommand = new();
    Signal _showCommand = new();

    /// <summary>Sent when the list is hidden, while the player looks at one of the places.</summary>
    public Observable<Unit> HideCommand => _hideCommand;

    /// <summary>Sent when the player has gone to one of the places.</summary>
    public Observable<Unit> CloseCommand => _closeCommand;

    /// <summary>Sent when the list is shown again.</summary>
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
