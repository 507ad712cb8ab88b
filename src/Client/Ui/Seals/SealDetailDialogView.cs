/*
 * Lays out the detail dialog and writes a seal's data into it. The owner calls createSealIcon once
 * for the icon, chooses with ShowMaxStatusToggle and EnableLinkButton what can be seen, and then
 * calls SetSealDTO for each seal to show. Clicks and toggle changes only go out as observables;
 * nothing here reacts to them.
 */
using Tarvo.Art;
using Tarvo.Data.Container;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The details of a seal: the unit on it, its ability, its level and its limit breaks.</summary>
public sealed class SealDetailDialogView : DialogView
{
    static readonly ObjectTemplate _sealIcon = ObjectTemplate.Of<Presenter.SealIconPresenter>();

    [Inject]
    readonly SealShareAssets _sealShareAssets;

    readonly CustomButton _linkButton = Ui.Secondary("リンク", Sign.Party);
    readonly CustomButton _detailButton = Ui.Secondary("くわしく", Sign.Info);
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    readonly CustomToggle _maxStatusToggle = Ui.Switch();
    readonly HorizontalGroup _maxStatus = Ui.Row();
    readonly SceneObject _sealIconParent = new("SealIcon");
    /// <summary>
    /// The size of one mark; four of them give the width of 136 used in the layout.
    /// </summary>
    readonly SealIconLimitBreakView _limitBreakView = new(34);
    readonly Label _levelText = Ui.Text(Type.Heading with { Size = 34 });
    readonly Label _nameText = Ui.Text(Type.Heading with { Size = 44 }, align: TextAlign.MiddleLeft);
    readonly Label _secondNameText = Ui.Text(Type.Small with { Color = Palette.Quiet }, align: TextAlign.MiddleLeft);
    readonly Label _descriptionText = Ui.Text(Type.Body with { Size = 26, Align = TextAlign.TopLeft });
    readonly SealSupportLine _support = new();
    /// <summary>
    /// The three signs are only pictures, so they don't take taps.
    /// </summary>
    readonly Image _rarityImage = new() { TakesHits = false };
    readonly Image _typeImage = new() { TakesHits = false };
    readonly Image _raceImage = new() { TakesHits = false };

    public SealDetailDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _maxStatus.Align = LayoutAlign.MiddleLeft;
        // The caption is in the same row as the switch, so hiding the row hides both.
        _maxStatus.Put(_maxStatusToggle, Ui.Text(Type.Small, "いちばん育ったとき"));
        var buttons = Ui.Buttons(_closeButton, _linkButton, _detailButton);
        buttons.Place.Pin(.5f, 0).At(0, 48).Sized(1060, 100);
        _sealIconParent.Place.Pin(0, 1).At(70, -90).Sized(340, 340);
        var signs = Ui.Row(_rarityImage.Sized(112, 56), _typeImage.Sized(60, 60), _raceImage.Sized(60, 60));
        signs.Align = LayoutAlign.MiddleLeft;
        // Spots count from the top left of the panel. The icon covers 70 to 410, with its middle
        // at 240, and the marks share that middle: 172 + 136 / 2 = 240. The right column runs from
        // 460 to 1100, which leaves 70 at the edge, as on the left. The toggle row ends at 620 and
        // the buttons start at 790 - 48 - 100 = 642, so a taller row would soon reach them.
        Body(
            Ui.Panel(
                    "シール",
                    _sealIconParent,
                    _levelText.Spot(70, 440, 340, 50),
                    _limitBreakView.Spot(172, 496, 136, 34),
                    signs.Spot(460, 84, 640, 64),
                    _secondNameText.Spot(460, 158, 640, 36),
                    _nameText.Spot(460, 192, 640, 62),
                    Ui.Card(
                            Ui.Text(Type.Note, "できること", TextAlign.MiddleLeft).Spot(28, 14, 300, 30),
                            _descriptionText.Spot(28, 48, 584, 116)
                        )
                        .Spot(460, 268, 640, 178),
                    Ui.Card(_support.Spot(28, 0, 584, 70)).Spot(460, 472, 640, 70),
                    _maxStatus.Spot(460, 560, 640, 60),
                    buttons
                )
                .Sized(1170, 790)
        );
    }

    public Observable<Unit> OnClickedLinkButton => _linkButton.Clicked;
    public Observable<Unit> OnClickedDetailButton => _detailButton.Clicked;
    public Observable<Unit> OnClickedCloseButton => _closeButton.Clicked;
    public Observable<bool> OnMaxStatusToggleChanged => _maxStatusToggle.Changed;

    /// <summary>Only a seal that isn't the player's can also be shown at its highest level.</summary>
    public void ShowMaxStatusToggle(bool isDummy) => _maxStatus.Object.Active = isDummy;

    /// <summary>
    /// Hides the button altogether rather than greying it out.
    /// </summary>
    public void EnableLinkButton(bool enable) => _linkButton.Object.Active = enable;

    /// <summary>
    /// Each call adds another icon to the same parent. The caller gets the object and takes the
    /// presenter from it, so this view never fills the icon itself.
    /// </summary>
    public SceneObject createSealIcon()
    {
        var icon = vInstantiate(_sealIcon, _sealIconParent);
        icon.Place.Stretch();
        return icon;
    }

    /// <summary>
    /// Needs a seal whose master is set, since the names and signs are read from it. Every field is
    /// written again, so nothing of the seal shown before is left when the toggle changes.
    /// </summary>
    public void SetSealDTO(SealDTO seal)
    {
        var master = seal.SealMaster;
        _limitBreakView.Initialize(seal);
        _levelText.Text = $"Lv.{seal.Level}";
        (_nameText.Text, _secondNameText.Text) = (master.Name, master.SecondName);
        _rarityImage.Sprite = _sealShareAssets.GetRarityIconSprite(master.Rarity);
        _typeImage.Sprite = _sealShareAssets.GetTypeIconSprite((int)master.Kind);
        // The race picture is found by a number attached to the category under this key, while the
        // type above uses the enum's own number. A new category therefore needs that number too.
        _raceImage.Sprite = _sealShareAssets.GetRaceIconSprite(master.Category.GetValue<int>("ASSET_INDEX"));
        // The current ability is read only if the seal has at least one; otherwise the text is
        // cleared.
        _descriptionText.Text = seal.SealAbilityMasters is { Count: > 0 } ? seal.NowActiveAbilityMaster.Description : "";
        _support.Show(seal);
    }
}
