using SkiaSharp;
using Tarvo.Art;
using Tarvo.Core.Component;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>
/// The bar above a list: a search field, the filter, the sort order and its direction. Controls that can't be used look locked but still
/// report clicks, so that the presenter can say why.
/// </summary>
public sealed class FilterSortView : BaseView
{
    public const float Width = 820;
    public const float Height = 64;
    const float ClearWidth = 60;
    const float NoteGap = 12;
    const string ArrowDown = "M0-13V12M-10 3L0 13L10 3";

    readonly CustomToggle _orderToggle = new()
    {
        OnSeTypeValue = CustomButton.SE_TYPE.SELECT,
        OffSeTypeValue = CustomButton.SE_TYPE.SELECT,
        DisableSeTypeValue = CustomButton.SE_TYPE.CANCEL,
    };
    readonly SceneObject _arrowRoot = new("ArrowRoot");
    readonly Sticker _arrowImage = Ui.Glyph(ArrowDown, 34, Palette.Plum);
    readonly CustomButton _filterButton = Ui.Quiet("絞る", Sign.Filter);
    readonly Badge _filterOnObj = Ui.Badge("ON");
    readonly CustomButton _sortButton = Ui.Quiet("レアリティ", Sign.Sort);
    readonly RichTextInputFieldWrapper _searchField = Ui.Field("探す");
    readonly CustomButton _searchClearButton = Ui.IconButton(Sign.Close, Act.Quiet, 44);
    readonly CustomButton _searchCoverButton = new();
    readonly SceneObject _searchBar = new("SearchBar");
    TapGuardView? _attention;
    bool _isSearchBelow;

    public FilterSortView()
    {
        _orderToggle.Responsive().With(new Sticker("order", static (c, r) => c.Button(r, "", Act.Quiet)) { TakesHits = true });
        _arrowRoot.Put(_arrowImage);
        _searchCoverButton.With(new Image { Color = SKColors.Transparent });
        _searchField.Place.Stretch();
        _searchClearButton.Place.Pin(1, .5f).At(-10, 0);
        foreach (var button in (CustomButton[])[_filterButton, _sortButton])
            button.NotInteractableSETypeValue = CustomButton.SE_TYPE.CANCEL;

        PlaceSearch(_searchBar.Place);
        _filterButton.Place.Pin(1, .5f).At(-380, 0).Sized(170, Height);
        _sortButton.Place.Pin(1, .5f).At(-86, 0).Sized(272, Height);
        _orderToggle.Place.Pin(1, .5f).At(0, 0).Sized(Height, Height);
        this.Put(
                _searchBar.Put(_searchField, _searchClearButton.Hidden()),
                _searchCoverButton.Named("SearchCover"),
                _filterButton.Badged(_filterOnObj),
                _sortButton,
                _orderToggle.Put(_arrowRoot)
            )
            .Sized(Width, Height);
        _filterOnObj.Place.At(-8, 6);
        _filterOnObj.Object.Active = false;
        UpdateSearchCover(false);
    }

    public Observable<bool> OrderToggleChangeValueObservable => _orderToggle.Changed;

    /// <summary>Sends each click with whether the button looks locked.</summary>
    public Observable<bool> FilterButtonObservable => _filterButton.OnClickAsObservableWithDisableFlag();
    public Observable<bool> SortButtonObservable => _sortButton.OnClickAsObservableWithDisableFlag();
    public Observable<Unit> SearchClearButtonObservable => _searchClearButton.Clicked;
    public Observable<Unit> SearchCoverButtonObservable => _searchCoverButton.Clicked;
    public Observable<string> SearchFieldWrapperEndEditObservable => _searchField.EndEdit;
    public Observable<Unit> TouchScreenKeyboardActiveStatusObservable => _searchField.TouchScreenKeyboardActiveStateObservable;
    public Observable<bool> FocusedObservable => Watch.Value(() => _searchField.IsFocused);

    public void Initialize(bool isOn, FilterSortEnum.SORT_KIND kind, string searchWord, bool isPictorialBook)
    {
        _orderToggle.SetWithoutNotify(isOn);
        ChangeOrderToggleImage();
        ChangeSortLabel(kind, isPictorialBook);
        _searchField.SetWithoutNotify(searchWord);
    }

    // --- order

    /// <summary>On means descending.</summary>
    public void SetOrderIsOnWithoutNotify(bool isOn)
    {
        _orderToggle.SetWithoutNotify(isOn);
        ChangeOrderToggleImage();
    }

    public void ChangeOrderToggleImage() => _arrowRoot.Place.LocalScale = new(1, _orderToggle.IsOn ? 1 : -1, 1);

    /// <summary>Shows the sort order. Also hides the search bar for one order of the album, which can't be searched.</summary>
    public void ChangeSortLabel(FilterSortEnum.SORT_KIND kind, bool isPictorialBook)
    {
        _sortButton.Say(kind.GetValue<string>("LABEL") ?? "");
        if (isPictorialBook)
            UpdateSearchBarVisible(kind != FilterSortEnum.SORT_KIND.ThreeDeadLock);
    }

    // --- filter

    /// <param name="isOn">Whether a filter is active.</param>
    /// <param name="isThreeDeadlock">Whether the album has the sort order that shows all seals.</param>
    /// <param name="isSortActive">Whether the list can be sorted at all.</param>
    /// <param name="isSearchWord">Whether there is a search word.</param>
    public void SetFilterButtonSetting(bool isOn, bool isThreeDeadlock, bool isSortActive, bool isSearchWord)
    {
        _filterButton.Disable = !isSortActive || isThreeDeadlock;
        _sortButton.Disable = !isSortActive;
        _orderToggle.Disable = isThreeDeadlock;
        _arrowImage.Alpha = isThreeDeadlock ? .35f : 1;
        _filterOnObj.Object.Active = isOn && !isThreeDeadlock;
        UpdateSearchClearButtonActive(isSearchWord);
    }

    // --- search

    public void UpdateSearchClearButtonActive(bool isOn)
    {
        UpdateSearchCover(isOn);
        _searchClearButton.Object.Active = isOn;
        if (!isOn)
            ResetSearchText();
    }

    /// <summary>The cover takes the first tap on the field, but leaves the clear button free.</summary>
    public void UpdateSearchCover(bool isActiveClearButton)
    {
        var place = PlaceSearch(_searchCoverButton.Place);
        if (isActiveClearButton)
            place.OffsetMax -= new System.Numerics.Vector2(ClearWidth, 0);
    }

    /// <summary>Puts the search field below the buttons, for a bar that is only as wide as these.</summary>
    public void PutSearchBelow()
    {
        _isSearchBelow = true;
        PlaceSearch(_searchBar.Place);
        UpdateSearchCover(false);
    }

    Place PlaceSearch(Place place) => _isSearchBelow ? place.Stretch(0, -Height - 18, 0, Height + 18) : place.Stretch(0, 0, 566, 0);

    public void UpdateSearchBarVisible(bool isOn) => _searchBar.Active = _searchCoverButton.Object.Active = isOn;

    /// <summary>Covers the screen while the player types. A tap only ends the input, and doesn't hit the list that changes below.</summary>
    public void ShowAttention(string text)
    {
        HideAttention();
        var note = Ui.Toast(text, Sign.Info);
        _attention = new TapGuardView(isShown: true).Put(note);
        Object.GetInParents<Canvas>()?.Put(_attention);
        _attention.SetTapGuardScreenCenter();
        var box = _searchBar.Place.Box;
        var below = _searchBar.Place.ToWorld(new(box.Min.X, box.Min.Y - NoteGap));
        // The album's bar is at the bottom of the screen, so the note goes above it.
        var isAbove = _attention.Place.ToLocal(below).Y - note.Place.Size.Y < _attention.Place.Box.Min.Y;
        note.Place.Pivot = new(0, isAbove ? 0 : 1);
        note.Place.Position = new(isAbove ? _searchBar.Place.ToWorld(new(box.Min.X, box.Max.Y + NoteGap)) : below, 0);
    }

    public void HideAttention()
    {
        if (_attention is { IsGone: false })
            _attention.Object.Destroy();
        _attention = null;
    }

    protected override void OnDisabled() => HideAttention();

    public void SelectSearchField() => _searchField.Focus();

    public void ResetSearchText() => _searchField.SetWithoutNotify("");
}
