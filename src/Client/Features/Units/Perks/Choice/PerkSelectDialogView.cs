/*
 * Builds the layout of the perk choice and gives its presenter setters and click streams. The
 * cells are made on demand: the presenter calls InitializeBeforeInstanceCell once, then
 * InstanceStatusCell for each candidate. The cells stand in _cellParent, while their shine objects
 * go into a separate layer, CellShineObjParent. The decide and redraw buttons also report taps
 * while disabled, so that the presenter can tell the player why nothing happens.
 */
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.View;

/// <summary>The unit at the top, the drawn perks below it, and the buttons for a redraw and for the decision.</summary>
public sealed class PerkSelectDialogView : DialogView
{
    static readonly ObjectTemplate _cellTemplate = ObjectTemplate.Of<GrantPerkStatusCellPresenter>();

    readonly UnitIconPresenter _unitIcon = new();
    readonly Label _nameText = Ui.Text(Type.Heading, align: TextAlign.MiddleLeft);
    readonly Label _messageText = Ui.Text(Type.Caption, align: TextAlign.MiddleLeft);
    readonly VerticalGroup _cellParent = Ui.Column().Gap(16);
    readonly CustomButton _unitDetailButton = Ui.Quiet("くわしく", size: 26);
    readonly CustomButton _decideButton = Ui.Primary("決定");
    readonly CustomButton _reDrawButton = Ui.Secondary("再抽選", Sign.Again);
    readonly Label _reDrawCountText = Ui.Text(Type.Tag with { Plate = Palette.Dusk }).Sized(96, 32);
    readonly Badge _firstFreeBadge = Ui.Badge("初回無料");

    public PerkSelectDialogView()
    {
        // The icon is only a picture here, since the details open through _unitDetailButton.
        _unitIcon.SetButtonActive(false);
        // The count is put on the redraw button further down, pinned to its right edge at half
        // height and moved 16 inwards.
        _reDrawCountText.Place.Pin(1, .5f).At(-16, 0);
        // The image itself is disabled, so the object draws nothing and only serves as a parent
        // for the shines. Stretching it gives them the whole area of the dialog.
        CellShineObjParent = new Image { Enabled = false }
            .Floating()
            .Placed(static p => p.Stretch())
            .Named("Shines");
        Body(
            Ui.Dialog(
                "天啓を選ぶ",
                1040,
                CellShineObjParent,
                Ui.Row(
                        _unitIcon.Shown(UnitIconView.Size, 112),
                        Ui.Column(_nameText.FillAcross(), _messageText.FillAcross()).Gap(4).Grow(),
                        _unitDetailButton.Sized(180, 64)
                    )
                    .Gap(24)
                    .Wide(GrantPerkStatusCellView.Width - 24),
                _cellParent.Padded(new Padding(0, 0, 4, 20)),
                Ui.Buttons(_reDrawButton.Put(_reDrawCountText).Badged(_firstFreeBadge), _decideButton)
            )
        );
    }

    public SceneObject CellShineObjParent { get; }

    public Observable<Unit> OnClickUnitDetailButtonObservable => _unitDetailButton.Clicked;
    public Observable<Unit> OnClickDecideButtonObservable => _decideButton.Clicked;
    public Observable<Unit> OnClickReDrawButtonObservable => _reDrawButton.Clicked;
    public Observable<Unit> OnClickDecideButtonNotInteractableObservable => _decideButton.OnPointerClickWhenNotInteractableObservable();
    public Observable<Unit> OnClickReDrawButtonNotInteractableObservable => _reDrawButton.OnPointerClickWhenNotInteractableObservable();

    public void SetUnit(UnitDTO? unit, int level)
    {
        // A null unit leaves the name empty, but the message still shows the level.
        _unitIcon.SetIcon(unit);
        (_nameText.Text, _messageText.Text) = (unit?.UnitMaster.Name ?? "", $"天啓Lv.{level}の効果をひとつ選びましょう");
    }

    public void InitializeBeforeInstanceCell()
    {
        // Cells and shines have different parents, so both must be emptied. Clearing only the
        // cells would leave the old shines behind.
        _cellParent.Object.DestroyAllChildren();
        CellShineObjParent.DestroyAllChildren();
    }

    /// <summary>
    /// Each copy is added to the column, so the cells stand in the order of the calls.
    /// </summary>
    public GrantPerkStatusCellPresenter InstanceStatusCell() => _cellTemplate.Copy<GrantPerkStatusCellPresenter>(_cellParent);

    public void SetDecideButtonActive(bool isActive) => _decideButton.Interactable = isActive;

    public void SetFirstFreeBadgeActive(bool isActive) => _firstFreeBadge.Object.Active = isActive;

    /// <param name="usedCount">How often the perks have already been redrawn.</param>
    public void SetReDrawButton(int usedCount, int maxRepickCount, bool isActive)
    {
        (_reDrawButton.Interactable, _reDrawButton.Object.Active) = (usedCount < maxRepickCount, isActive);
        // Shows how many redraws are left, not how many were used: 1 used of 3 reads "2/3". Using
        // them up only disables the button, whereas isActive decides whether it appears at all.
        _reDrawCountText.Text = $"{maxRepickCount - usedCount}/{maxRepickCount}";
    }
}
