/*
 * Acts as a reusable cell of the picker's list. UpdateItem receives the entry for the cell,
 * chooses the badge and the way to draw it, and starts loading the picture without waiting for it.
 * Clicks report whichever entry the cell holds at that moment.
 */
using Tarvo.Interface;
using Tarvo.View.Shared;
using BadgeType = Tarvo.Presenter.BadgePresenter.BadgeType;
using Menu = Tarvo.Data.Enum.Scene.MenuKind.PROFILE_DECORATION_MENU;

namespace Tarvo.Presenter.Shared;

/// <summary>An item that can be put on the card, with a badge while it is new.</summary>
public sealed class DecorationListItemIconPresenter : BasePresenter, IScrollItem
{
    readonly BadgePresenter _badge = new();
    readonly DecorationListItemIconView _view;
    /// <summary>
    /// Created only for cells of the unit tab, and null in the others, which draw a seal or a
    /// picture instead.
    /// </summary>
    readonly UnitIconPresenter? _unitIcon;

    public DecorationListItemIconPresenter(Menu tab)
    {
        _view = new(_badge);
        _view.Object.Add(this);
        if (tab == Menu.Unit)
            _view.SetIcon(_unitIcon = new());
    }

    public ProfileDecorationData? Entry { get; private set; }

    public Observable<ProfileDecorationData> OnClickSelectButtonObservable => _view.SelectButtonObservable.Select(_ => Entry!);

    public void UpdateItem(object itemData, int index)
    {
        // An entry equal to the current one returns early, which avoids loading its picture and
        // setting up its badge again. Data without an ItemMaster leaves the cell as it was.
        if (itemData is not ProfileDecorationData { ItemMaster: { } item } entry || entry == Entry)
            return;
        Entry = entry;
        // Units and seals leave the picture name empty because the branches below draw them in
        // their own way.
        var (badge, picture) = entry.DecorationItemData switch
        {
            UnitMaster => (BadgeType.Profile_DecorationUnit, ""),
            SealMaster => (BadgeType.Profile_DecorationSeal, ""),
            TitleMaster title => (BadgeType.Profile_DecorationOtherItem, title.AssetName),
            LogoMaster logo => (BadgeType.Profile_DecorationOtherItem, logo.AssetName),
            _ => (BadgeType.Profile_DecorationBackground, item.AssetName),
        };
        if (entry.DecorationItemData is UnitMaster unit)
            _unitIcon?.SetIconWithMaster(unit, entry.UnitVariation);
        else if (entry.DecorationItemData is SealMaster seal)
            _view.SetSeal(seal).Forget();
        else
            _view.SetPicture(picture).Forget();
        _badge.Initialize(badge, item.KindCode);
    }
}
