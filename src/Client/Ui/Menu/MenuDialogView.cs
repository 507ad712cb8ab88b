/*
 * Lays out the menu's panel: the given feature buttons on the left, and on the right a row with
 * home and shop, a grid of entries and the close button. Field initializers create the buttons and
 * the constructor arranges them once. Initialize can then be called to hide the row, resize the
 * grid and lock buttons to suit the screen. Clicks are only passed on as observables; the
 * presenter decides what they do.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The menu that all screens can open: the main features on the left, everything else beside them.</summary>
public sealed class MenuDialogView : DialogView
{
    /// <summary>
    /// The layout is computed from these sizes, but the panel's 1420 by 964 and the columns' height
    /// of 836 are fixed numbers that must be adjusted along with them.
    /// </summary>
    const float Cell = 282;
    const float CellHeight = 124;
    const float Gap = 28;
    const float WaysHeight = 88;
    const float RowGap = 36;

    readonly CustomButton _profileButton = Entry("プロフィール", Sign.Profile);
    readonly CustomButton _itemListButton = Entry("アイテム", Sign.Chest);
    readonly CustomButton _rankingButton = Entry("ランキング", Sign.Podium);
    readonly CustomButton _tipsButton = Entry("ヒント", Sign.Info);
    readonly CustomButton _helpButton = Entry("ヘルプ", Sign.Help);
    readonly CustomButton _battleConfigButton = Entry("バトル設定", Sign.Sword);
    readonly CustomButton _configButton = Entry("設定", Sign.Gear);
    readonly CustomButton _inheritingButton = Entry("データ連携", Sign.Swap);
    readonly CustomButton _contactButton = Entry("お問い合わせ", Sign.Letter);
    readonly CustomButton _termsButton = Entry("利用規約", Sign.Page);
    readonly CustomButton _policyButton = Entry("プライバシー", Sign.Lock);
    readonly CustomButton _titleButton = Entry("タイトルへ", Sign.Back);
    readonly HorizontalGroup _ways = Ui.Row();
    readonly GridGroup _entries;
    readonly CustomButton _shopButton = Ui.Gold("ショップ", Sign.Bag);
    readonly CustomButton _homeButton = Ui.Secondary("ホーム", Sign.Home);
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");

    public MenuDialogView(SceneObject contents)
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        // Twelve entries in three columns make four rows. The height formulas here and in
        // Initialize count on four rows and three gaps, so a thirteenth entry would need both
        // changed.
        _entries = Ui.Grid(
            3,
            Cell,
            CellHeight,
            Gap,
            _profileButton,
            _itemListButton,
            _rankingButton,
            _battleConfigButton,
            _configButton,
            _tipsButton,
            _helpButton,
            _contactButton,
            _inheritingButton,
            _termsButton,
            _policyButton,
            _titleButton
        );
        // 3 * 282 + 2 * 28 = 902, the exact width of three cells and the gaps between them.
        const float width = Cell * 3 + Gap * 2;
        // The heights add up to the column's 836: the row 88, a gap of 36, the grid 4 * 124 + 3 *
        // 28 = 580, another gap of 36 and the close button 96.
        var right = Ui.Column(
            _ways.Put(_homeButton.Grow().High(WaysHeight), _shopButton.Grow().High(WaysHeight)).Gap(Gap + 4).FillAcross(),
            _entries.Wide(width).High(CellHeight * 4 + Gap * 3),
            _closeButton.Wide(416).High(96)
        );
        right.Gap(RowGap).Place.Pin(1, 1).At(-60, -72).Sized(width, 836);
        // The left column ends at 60 + 340 = 400 and the right one starts at 1420 - 60 - 902 =
        // 458, which leaves 58 between them.
        contents.Place.Pin(0, 1).At(60, -72).Sized(MenuMainButtonsView.Width, 836);
        Body(Ui.Panel("メニュー", right, contents).Sized(1420, 964));
    }

    /// <summary>A card with a sign above its name.</summary>
    static CustomButton Entry(string name, string sign)
    {
        // The method must stay static, since field initializers call it and cannot use the
        // instance.
        var label = Ui.Text(Type.Small, name);
        label.Place.Stretch(12, 10, 12, 70);
        var glyph = Ui.Glyph(sign, 44, Palette.Dusk);
        glyph.Place.Pin(.5f, 1).At(0, -20);
        return Ui.Touchable(new Card().Put(glyph, label), CustomButton.SE_TYPE.DECIDE).Named(name);
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> ProfileButtonObservable => _profileButton.Clicked;
    public Observable<Unit> ItemListButtonObservable => _itemListButton.Clicked;
    public Observable<Unit> RankingButtonObservable => _rankingButton.Clicked;
    public Observable<Unit> TipsButtonObservable => _tipsButton.Clicked;
    public Observable<Unit> HelpButtonObservable => _helpButton.Clicked;
    public Observable<Unit> BattleConfigButtonObservable => _battleConfigButton.Clicked;
    public Observable<Unit> ConfigButtonObservable => _configButton.Clicked;
    public Observable<Unit> TermButtonObservable => _termsButton.Clicked;
    public Observable<Unit> PolicyButtonObservable => _policyButton.Clicked;
    public Observable<Unit> InheritingButtonObservable => _inheritingButton.Clicked;
    public Observable<Unit> ContactButtonObservable => _contactButton.Clicked;
    public Observable<Unit> TitleButtonObservable => _titleButton.Clicked;
    public Observable<Unit> HomeButtonObservable => _homeButton.Clicked;
    public Observable<Unit> ShopButtonObservable => _shopButton.Clicked;

    /// <summary>
    /// Locks the entry that leads to the screen already active. The home button needs no such lock,
    /// because its whole row is hidden on the home screen.
    /// </summary>
    public void Initialize(bool isHome, bool isItemList, bool isShop)
    {
        _ways.Object.Active = !isHome;
        // Without the row above them, the entries take its room.
        var height = CellHeight + (isHome ? (WaysHeight + RowGap) / 4 : 0);
        // On the home screen each row gains (88 + 36) / 4 = 31 and becomes 155 high. The grid is
        // then 4 * 155 + 84 = 704, which is 580 plus the hidden row and its gap, so the column
        // still fills 836. The cell size has to change with the grid's height, or the cards would
        // not use the new room.
        _entries.High(height * 4 + Gap * 3).CellSize = new(Cell, height);
        _itemListButton.Interactable = !isItemList;
        _shopButton.Interactable = !isShop;
    }
}
