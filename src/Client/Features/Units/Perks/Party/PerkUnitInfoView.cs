/*
 * Builds a slot's card and the two buttons below it, and switches their parts on and off.
 * SetUnitInfo decides between names and empty text, while the two button methods decide about the
 * perk button and the whole button column. The perk button is set by both of these, so the later
 * call wins.
 */
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View.PerkGrant;

/// <summary>A card with a unit's names and perk level, and its buttons below.</summary>
public sealed class PerkUnitInfoView : BaseView
{
    /// <summary>
    /// The sum of the parts below: the card 192, the gap 28, and the buttons 104 + 24 + 68 = 196,
    /// which makes 416. Changing one of them means changing this too.
    /// </summary>
    public const float Height = 416;
    const float CardHeight = 192;

    readonly Label _nameText = Ui.Text(Type.Heading);
    readonly Label _nameVersionText = Ui.Text(Type.Note);
    readonly Label _emptyText = Ui.Text(Type.Caption, "未編成");
    readonly CustomButton _menuButton = Ui.Gold("天啓を見る", Sign.Bulb, 34);
    readonly CustomButton _detailButton = Ui.Quiet("くわしく", size: 26);
    readonly VerticalGroup _infoObject;
    readonly VerticalGroup _bottomButtons;

    public PerkUnitInfoView()
    {
        const float width = PerkGrantMainView.SlotWidth;
        // LevelBar and Badge can be used here because property initializers run before the
        // constructor's body.
        _infoObject = Ui.Column(_nameVersionText.High(28).FillAcross(), _nameText.High(40).FillAcross(), LevelBar.FillAcross()).Gap(0);
        _bottomButtons = Ui.Column(_menuButton.Sized(width, 104).Marked(Badge), _detailButton.Sized(width, 68)).Gap(24);
        var card = Ui.Card().Holding(Ui.Column(_infoObject.FillAcross(), _emptyText), new Padding(24, 24, 10, 10)).High(CardHeight);
        this.Put(Ui.Column(card, _bottomButtons).Gap(28).Aligned(LayoutAlign.UpperCenter).Placed(static p => p.Stretch()))
            .Sized(width, Height);
    }

    public PerkLevelBarView LevelBar { get; } = new();
    public BadgePresenter Badge { get; } = new();
    public Observable<Unit> MenuButtonObservable => _menuButton.Clicked;
    public Observable<Unit> DetailButtonObservable => _detailButton.Clicked;

    public void SetUnitInfo(UnitDTO? unit)
    {
        // The details button goes with the unit here. The perk button is not touched, so callers
        // have to update it separately.
        _infoObject.Object.Active = _detailButton.Object.Active = unit is not null;
        _emptyText.Object.Active = unit is null;
        (_nameText.Text, _nameVersionText.Text) = (unit?.UnitMaster.Name ?? "", unit?.UnitMaster.NameVersion ?? "");
    }

    /// <summary>Shows or hides all buttons.</summary>
    public void SetButtonActive(bool isActive) => _menuButton.Object.Active = _bottomButtons.Object.Active = isActive;

    /// <summary>Shows or hides the button that opens the perks.</summary>
    public void SetBottomButtonActive(bool isActive) => _menuButton.Object.Active = isActive;
}
