/*
 * Lists what the player can place on the profile card, one tab at a time, and passes events
 * between the card and the picker. GetProfileDecorationListItems picks a private method for the
 * tab; each turns owned things into entries through Entry, which gives null where master data is
 * missing, and the nulls are dropped at the end. For the events, one side calls the OnNext methods
 * or SetCurrentDecorationCount, and the other subscribes to the matching observable.
 */
using Tarvo.Model.Master;
using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;
using Menu = Tarvo.Data.Enum.Scene.MenuKind.PROFILE_DECORATION_MENU;

namespace Tarvo.Model;

/// <summary>The decorations for the profile card, and the events between the card and the picker beside it.</summary>
public sealed class ProfileDecorationItemListDialogModel
{
    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly ProfileModel _profileModel;

    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly SealModel _sealModel;

    [Inject]
    readonly FilterSortModel _filterSortModel;

    [Inject]
    readonly UnitFilterSort _unitFilterSort;

    [Inject]
    readonly SealFilterSort _sealFilterSort;

    readonly Signal<ProfileDecorationData> _select = new();
    readonly Signal _endEdit = new();
    readonly Signal _backKey = new();
    /// <summary>
    /// Holds an index, not a quantity, and starts at 0 until SetCurrentDecorationCount is first
    /// called.
    /// </summary>
    readonly ReactiveProperty<int> _currentDecorationCount = new();

    /// <summary>The index of the frontmost decoration; -1 for none.</summary>
    public int CurrentDecorationCount => _currentDecorationCount.Value;

    /// <summary>The tab that was listed last.</summary>
    public Menu CurrentKind { get; private set; }

    public Observable<ProfileDecorationData> OnSelectProfileDecorationItemObservable => _select;
    public Observable<Unit> OnEndEditObservable => _endEdit;
    public Observable<Unit> OnBackKeyObservable => _backKey;
    public Observable<int> ChangeCurrentDecorationCountObservable => _currentDecorationCount;

    public void OnNextSelectProfileDecorationSubject(ProfileDecorationData entry) => _select.Send(entry);

    public void OnNextEndEditSubject() => _endEdit.Send();

    public void OnNextBackKeySubject() => _backKey.Send();

    public void SetCurrentDecorationCount(int count) => _currentDecorationCount.Value = count;

    /// <returns>Null for items that can't be placed.</returns>
    public ProfileDecorationScaleData? GetDecorationScaleData(Kind kind) => ProfileCard.ScaleOf(kind);

    /// <summary>Units and seals follow the profile's own filter setting, which must be selected. Omits items without master rows.</summary>
    /// <returns>The decorations, and the number of items in the tab that the player owns, including those hidden by the filter.</returns>
    public (IReadOnlyList<ProfileDecorationData> Items, int Count) GetProfileDecorationListItems(Menu tab)
    {
        CurrentKind = tab;
        var entries = tab switch
        {
            Menu.Background => Backgrounds(),
            Menu.Unit => Units(),
            Menu.Seal => Seals(),
            Menu.Other => Logos().Concat(Titles()),
            _ => [],
        };
        // The number isn't the length of the list: it ignores the filter and counts a unit once,
        // however many forms it has. With three units of two forms each, one of them hidden by the
        // filter, the list has four entries and the number is 3.
        return ([.. entries.OfType<ProfileDecorationData>()], GetOwnedCodes(tab).Count);
    }

    /// <summary>
    /// Gives one code for each owned thing, without filter or sorting. Don't pair the codes with
    /// the listed entries by index: under Other, titles come first here, but logos come first in
    /// the list.
    /// </summary>
    public IReadOnlyList<string> GetOwnedCodes(Menu tab) =>
        tab switch
        {
            Menu.Background => [.. _profileModel.ProfileBackgrounds.Select(static background => background.ProfileBackgroundCode)],
            Menu.Unit => [.. _unitModel.Units.Select(static unit => unit.UnitCode)],
            Menu.Seal => [.. _sealModel.Seals.Select(static seal => seal.SealCode)],
            Menu.Other => _profileModel.GetOtherItemCodes(),
            _ => [],
        };

    /// <summary>
    /// Null until a profile setting is selected, in which case the Unit and Seal tabs throw. The
    /// other tabs don't read it.
    /// </summary>
    FilterSortSetting Setting => _filterSortModel.CurrentProfileFilterSortSetting!;

    IEnumerable<ProfileDecorationData?> Backgrounds() =>
        _profileModel.ProfileBackgrounds.Select(owned =>
            Entry(Kind.ProfileBackground, owned.ProfileBackgroundCode, owned.ProfileBackgroundMaster)
        );

    /// <summary>
    /// Sorts the units before splitting them into forms, so the forms of one unit stay next to each
    /// other. A unit whose master has two variations gives two entries with the same code.
    /// </summary>
    IEnumerable<ProfileDecorationData?> Units() =>
        UnitFilterSort
            .Order(
                _unitFilterSort.Filter(_unitModel.Units, _filterSortModel.GetProfileSelectedFilterElements),
                Setting.SortKind,
                Setting.OrderByDescending
            )
            .SelectMany(unit => unit.UnitMaster.Variations.Select(form => Entry(Kind.Unit, unit.UnitCode, unit.UnitMaster, form)));

    /// <summary>
    /// Unlike the units, seals are also filtered by the setting's search word.
    /// </summary>
    IEnumerable<ProfileDecorationData?> Seals() =>
        SealFilterSort
            .Order(
                _sealFilterSort.Filter(_sealModel.Seals, Setting.SearchWord, _filterSortModel.GetProfileSelectedFilterElements),
                Setting.SortKind,
                Setting.OrderByDescending
            )
            .Select(seal => Entry(Kind.Seal, seal.SealCode, seal.SealMaster));

    /// <summary>
    /// A logo without a master row has a null sort key and sorts to the front, but Entry then turns
    /// it into null, so it leaves no gap in the list. Titles work the same way.
    /// </summary>
    IEnumerable<ProfileDecorationData?> Logos() =>
        _profileModel
            .Logos.OrderBy(static logo => logo.LogoMaster?.SortOrder)
            .Select(logo => Entry(Kind.Logo, logo.LogoCode, logo.LogoMaster));

    IEnumerable<ProfileDecorationData?> Titles() =>
        _profileModel
            .Titles.OrderBy(static title => title.TitleMaster?.SortOrder)
            .Select(title => Entry(Kind.Title, title.TitleCode, title.TitleMaster));

    /// <summary>
    /// Needs both the thing's own master row and the item that stands for it; if either is missing,
    /// the result is null. Only Units passes a form, so everything else gets ORIGINAL.
    /// </summary>
    ProfileDecorationData? Entry(Kind kind, string code, object? row, UnitEnum.VARIATION form = UnitEnum.VARIATION.ORIGINAL) =>
        row is not null && _itemMasterModel.GetItemMasterByKindCode(kind, code) is { } item ? new(item, row, form) : null;
}
