/*
 * Lays out the dialog for an earned title: a plate for the title item, then name, message and a
 * close button. The presenter puts the item on the plate once, then Initialize writes the texts
 * and starts the sound.
 */
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>A title that the player has earned.</summary>
public sealed class TitleRewardDialogView : DialogView
{
    readonly SceneObject _plate = new("Plate");
    readonly Label _nameText = Ui.Text(Type.Question);
    readonly Label _descriptionText = Ui.Text(Type.Small);
    readonly CustomButton _closeButton = Ui.Primary("OK");
    readonly Panel _panel;

    public TitleRewardDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _plate.Place.Sized(630, 108);
        _panel = Ui.Dialog("称号", 900, _plate, _nameText.Sized(760, 60), _descriptionText.Sized(760, 44), Ui.Buttons(_closeButton));
        Body(_panel);
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    internal void PutTitle(Component title)
    {
        // The scale is set on the item alone, so the plate keeps its 630 by 108 layout.
        title.Place.LocalScale = new(1.5f, 1.5f, 1);
        _plate.Put(title);
    }

    public void Initialize(TitleRewardDialogData data)
    {
        _panel.Title = data.TitleText;
        (_nameText.Text, _descriptionText.Text) = (data.Title.TitleMaster.Name, data.MessageText);
        this.PlaySound("reward").Forget();
    }
}
