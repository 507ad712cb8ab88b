/*
 * Connects the picker's view to the model and keeps the record of what the player has seen.
 * Initialize subscribes first and then opens the background tab; later tab changes go through
 * ChangeTab, while the filter bar only refills the list. Taps and the back key are passed to the
 * model, and the dialog answers CLOSE when the model signals the end of editing. _currentTab
 * decides what is listed and whose badges are cleared.
 */
using Mirel.MVRP;
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.View.Shared;
using Category = Tarvo.Data.Enum.Scene.FilterSortEnum.FILTER_TARGET_CATEGORY;
using Menu = Tarvo.Data.Enum.Scene.MenuKind.PROFILE_DECORATION_MENU;

namespace Tarvo.Presenter.Shared;

/// <summary>Offers the items for the card. It only reports taps and the back key; the card's dialog closes it.</summary>
public sealed class ProfileDecorationItemListDialogPresenter : BaseDialogPresenter<ProfileDecorationItemListDialogView>
{
    [Inject]
    readonly ProfileDecorationItemListDialogModel _model;

    [Inject]
    readonly BadgesSaveModel _badgesSaveModel;

    [Inject]
    readonly FilterSortModel _filterSortModel;

    Menu _currentTab;

    public override void Initialize(DialogData? data)
    {
        var bar = _view.FilterSort;
        _view.CloseRequested = _model.OnNextBackKeySubject;
        // Drops a repeated selection of the open tab, which would otherwise mark its items as seen
        // and rebuild its cells.
        _view.TabObservable.Where(tab => tab != _currentTab).Subscribe(ChangeTab).AddTo(this);
        _view.OnClickDecorationItemObservable.Subscribe(_model.OnNextSelectProfileDecorationSubject).AddTo(this);
        _model.OnEndEditObservable.Subscribe(_ => End()).AddTo(this);
        _model
            .ChangeCurrentDecorationCountObservable.Subscribe(count =>
                _view.UpdateRemainDecorationCount(count, DefineValue.DECORATION_MAX_COUNT)
            )
            .AddTo(this);
        Observable
            .Merge(bar.ChangeFilterCommandForProfile, bar.ChangeOrderCommandForProfile, bar.ChangeSearchWordCommandForProfile)
            .Subscribe(_ => Fill())
            .AddTo(this);
        // Calls ShowTab and not ChangeTab, since no tab is being left whose items could be marked
        // as seen.
        ShowTab(Menu.Background);
    }

    /// <summary>Clears a tab's badge when the tab is opened, and the badges of its items when it is left.</summary>
    void ChangeTab(Menu tab)
    {
        // Has to come before ShowTab, which overwrites _currentTab with the new tab.
        MarkAsSeen(_currentTab);
        StoreCount(tab);
        ShowTab(tab);
    }

    void ShowTab(Menu tab)
    {
        _currentTab = tab;
        _view.SetTab(tab);
        // Only units and seals have a filter bar, and only seals a search field. This matches the
        // zero, one or two bar rows that the view leaves free above the list.
        if (tab is Menu.Unit or Menu.Seal)
        {
            _filterSortModel.SetProfileFilterSetting(tab == Menu.Unit ? Category.UnitList : Category.SealReinforce, SceneCodes.Home);
            _view.FilterSort.Initialize();
            _view.FilterSort.UpdateSearchBarVisible(tab == Menu.Seal);
        }
        // Comes after SetTab, so the entries go into the cells made for this tab.
        Fill();
    }

    void Fill() => _view.UpdateItemData(_model.GetProfileDecorationListItems(_currentTab).Items);

    void End()
    {
        // The tab that is open at the end is not left through ChangeTab, so its items are marked
        // here.
        MarkAsSeen(_currentTab);
        Answer(ButtonMode.CLOSE);
    }

    void StoreCount(Menu tab) => MemoryOf(tab).Count(_model.GetOwnedCodes(tab).Count);

    void MarkAsSeen(Menu tab)
    {
        // Stores the count again on leaving, so that it agrees with the codes saved next even if
        // the owned items changed while the tab was open.
        StoreCount(tab);
        MemoryOf(tab).Codes(_model.GetOwnedCodes(tab));
    }

    (Action<int> Count, Action<IEnumerable<string>> Codes) MemoryOf(Menu tab) =>
        tab switch
        {
            Menu.Background => (_badgesSaveModel.UpdateProfileBackgroundCount, _badgesSaveModel.AddProfileBackgroundCodes),
            Menu.Unit => (_badgesSaveModel.UpdateProfileUnitCount, _badgesSaveModel.AddProfileUnitCodes),
            Menu.Seal => (_badgesSaveModel.UpdateProfileSealCount, _badgesSaveModel.AddProfileSealCodes),
            _ => (_badgesSaveModel.UpdateProfileOtherItemCount, _badgesSaveModel.AddProfileOtherItemCodes),
        };
}
