using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>All received rewards, as a sheet of stickers.</summary>
public sealed class RewardItemListDialogView : DialogView
{
    readonly Panel _panel;
    readonly Label _messageText = Ui.Text(Type.Small with { Wrap = true });
    readonly CustomButton _closeButton = Ui.Primary("OK");

    public RewardItemListDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        CloseButtonObservable = this.TapsOutside().Merge(_closeButton.Clicked);
        _panel = Ui.Dialog("獲得報酬", 0, _messageText.FillAcross(), Grid, Ui.Buttons(_closeButton));
        Body(_panel);
    }

    public RewardGridView Grid { get; } = new();

    /// <summary>Sent by the close button, or on a tap outside the dialog.</summary>
    public Observable<Unit> CloseButtonObservable { get; }

    /// <summary>Call it once the grid has its rows.</summary>
    public void Initialize(string title, string message)
    {
        _panel.Sized(Grid.Place.Size.X + 144, 0);
        if (title.Length > 0)
            _panel.Title = title;
        (_messageText.Text, _messageText.Object.Active) = (message, message.Length > 0);
        this.PlaySound("reward").Forget();
    }
}
