/*
 * Shows one draw of a gacha as a picture with a line below it for the price or the free label, and
 * for the draws left. Initialize derives the whole state from its data, including whether the
 * button can be clicked. Clicks then send the code that Initialize stored.
 */
using Tarvo.Art;
using Tarvo.Data.Shared;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>A draw with its price, how much of that the player has, and how many draws are left today.</summary>
public sealed class ItemGachaButtonView : BaseView
{
    /// <summary>
    /// The picture's 120, a gap of 4 and the line's 52 add up to this.
    /// </summary>
    public const float Height = 176;
    const float Width = 440;
    const int MostShown = 999;

    readonly Image _buttonImage = new();
    readonly CustomButton _gachaButton;
    readonly Label _requiredItemLabel = Ui.Text(Type.Small);
    readonly Label _requiredItemHaveLabel = Ui.Text(Type.Note);
    readonly Label _remainCountLabel = Ui.Text(Type.Tag);
    readonly Label _freeGachaText = Ui.Text(Type.Heading with { Color = Palette.CoralDeep }, "1回無料！");
    readonly Image _itemImage = new() { TakesHits = false };
    readonly HorizontalGroup _requiredItemParent;
    string _code = "";

    public ItemGachaButtonView()
    {
        _gachaButton = Ui.Touchable(_buttonImage, CustomButton.SE_TYPE.DECIDE);
        _requiredItemParent = Ui.Row(_itemImage.Wide(44).High(44), _requiredItemLabel, _requiredItemHaveLabel).Gap(10);
        var below = Ui.Row(_requiredItemParent, _freeGachaText, _remainCountLabel);
        this.Put(_buttonImage.Spot(0, 0, Width, 120), below.Spot(0, 124, Width, 52)).Sized(Width, Height);
    }

    /// <summary>Sends the button's code on a click.</summary>
    public Observable<string> GachaButtonObservable => _gachaButton.Clicked.Select(_ => _code);

    public void Initialize(ItemGachaButtonData data)
    {
        Object.Name = _code = data.Master.Code;
        // Without a record the player counts as having 0. A price of 0 makes the draw free.
        var (has, isFree) = (data.ItemDTO?.Quantity ?? 0, data.ItemAmount == 0);
        SetImage(_buttonImage, data.Master.AssetName).Forget();
        // The daily limit also blocks free draws. With a price of 5, having 5 is enough and having
        // 4 isn't.
        _gachaButton.Interactable = !data.IsLimit && (isFree || has >= data.ItemAmount);
        // Without its colours, the text is still readable.
        (_buttonImage.GrayOut, _buttonImage.Alpha) = _gachaButton.Interactable ? (GrayOut.Off, 1) : (new GrayOut(0, 1), .5f);
        _remainCountLabel.Text = $"あと{data.RemainText}回";
        // An empty text means that draws aren't counted, so the label disappears instead of
        // showing a number.
        _remainCountLabel.Object.Active = data.RemainText.Length > 0;
        (_requiredItemParent.Object.Active, _freeGachaText.Object.Active) = (!isFree, isFree);
        // A free draw hides the price row, so its labels and picture needn't be filled.
        if (isFree || data.ItemDTO?.ItemMaster is not { } item)
            return;
        _requiredItemLabel.Text = $"×{data.ItemAmount}";
        // 999 is still shown as it is, while 1000 becomes "+999".
        _requiredItemHaveLabel.Text = "所持 " + (has > MostShown ? "+999" : $"{has:N0}");
        SetImage(_itemImage, item.AlphaAssetName).Forget();
    }
}
