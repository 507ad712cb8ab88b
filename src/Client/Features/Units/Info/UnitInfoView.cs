using Mirel.Engine;
using R3;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Data.Container;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Scene;
using Tarvo.Data.Enum.Share;
using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.View.UnitList;

/// <summary>The chosen unit: its figure in a window, its name, and what it can do in figures.</summary>
public sealed class UnitInfoView : BaseView
{
    public const float Width = 588;
    public const float Height = 690;
    const float WindowHeight = 290;
    const float RiseSeconds = 1.1f;

    static readonly Enum[] _kinds =
    [
        StatusType.OTHER_TYPE.Power,
        StatusType.OTHER_TYPE.Cost,
        StatusType.TYPE.Hp,
        StatusType.TYPE.Offense,
        StatusType.TYPE.DefenseRatio,
        StatusType.TYPE.Intellect,
        StatusType.TYPE.Agility,
        StatusType.TYPE.CriticalRatio,
    ];

    [Inject]
    readonly UnitShareAssets _unitShareAssets;

    readonly SDViewerView _figure = new();
    readonly ElementTypeIconView _elementIcon = new();
    readonly UnitKindIconView _kindIcon = new();
    readonly UnitPositionIconView _positionIcon = new();
    readonly CustomButton _favoriteButton;
    readonly Sticker _favoriteOn = Ui.Glyph(Sign.Heart, 52, Palette.Coral);
    readonly Sticker _favoriteOff = Ui.Glyph(Sign.Heart, 52, Palette.Haze);
    readonly Image _bondImage = new();
    readonly CustomButton _bondButton;
    readonly SceneObject _diffRoot = new("Growth");
    readonly Label _nickName = Ui.Text(Type.Note, align: TextAlign.MiddleLeft);
    readonly Label _unitName = Ui.Text(Type.Title with { Color = Palette.Plum }, align: TextAlign.MiddleLeft);
    readonly Stars _stars = Ui.Stars(1, 5, 34);
    readonly Label[] _values = [.. _kinds.Select(static _ => Ui.Text(Type.Number, align: TextAlign.MiddleRight))];
    readonly CustomButton _detailButton = Ui.Secondary("くわしく", Sign.Info, 26);
    readonly CustomButton _menuButton = Ui.Secondary("ほかの強化", Sign.Unit, 26);

    public UnitInfoView()
    {
        var heart = new Image { Color = SKColors.Transparent };
        _favoriteButton = Ui.Touchable(heart);
        heart.Put(_favoriteOff.Spot(8, 8, 52, 52), _favoriteOn.Spot(8, 8, 52, 52));
        _bondButton = Ui.Touchable(_bondImage);
        _figure.Place.LocalScale = new(1.3f);
        var window = Ui.Window(
            26,
            Ui.Backdrop(Land.Meadow),
            _figure.Spot(Width / 2, WindowHeight - 30, 0, 0),
            _elementIcon.Spot(14, 14, 52, 52),
            _kindIcon.Spot(16, 76, 46, 46),
            _positionIcon.Spot(16, 130, 46, 46),
            heart.Spot(Width - 80, 10, 68, 68),
            _bondImage.Spot(Width - 86, WindowHeight - 96, 76, 76),
            _diffRoot.Spot(0, 0, Width, WindowHeight)
        );
        this.Put(
            window.Spot(0, 0, Width, WindowHeight),
            _nickName.Spot(4, 304, 360, 32),
            _unitName.Spot(4, 334, 370, 52),
            _stars.Spot(Width - 196, 340, 192, 34),
            Rows().Spot(0, 394, Width, 190),
            _detailButton.Spot(0, 608, 284, 66),
            _menuButton.Spot(304, 608, 284, 66)
        );
    }

    public Observable<Unit> DetailButtonObservable => _detailButton.Clicked;
    public Observable<Unit> MenuButtonObservable => _menuButton.Clicked;
    public Observable<Unit> BondButtonObservable => _bondButton.Clicked;
    public Observable<Unit> FavoriteObservable => _favoriteButton.Clicked;

    SceneObject Rows()
    {
        const float column = 280;
        const float row = 47;
        var rows = new SceneObject("Status");
        for (var i = 0; i < _kinds.Length; i++)
        {
            var (x, y) = (i % 2 * (column + 28), i / 2 * row);
            rows.Put(
                Ui.Text(Type.Note with { Size = 24 }, StatusText.Name(_kinds[i]), TextAlign.MiddleLeft).Spot(x + 4, y, 120, row - 3),
                _values[i].Spot(x + 110, y, column - 114, row - 3),
                Ui.Rule(column).Spot(x, y + row - 4, column, 3)
            );
        }
        return rows;
    }

    public void Show(UnitDTO unit)
    {
        var master = unit.UnitMaster;
        (_nickName.Text, _unitName.Text, _stars.Count) = (master.NameVersion, master.Name, unit.AttainmentCount);
        _elementIcon.SetImage(master.ElementType);
        _kindIcon.SetImage(master.Kind);
        _positionIcon.SetImage(master.PositionType);
        _bondImage.Sprite = _unitShareAssets.GetBondIconImage(Math.Max(0, unit.BondLevel));
        _bondImage.Color = unit.BondLevel < 0 ? new(.55f, .55f, .6f) : new(1, 1, 1);
        _favoriteOn.Object.Active = unit.IsFavorite;
        for (var i = 0; i < _kinds.Length; i++)
            _values[i].Text = StatusText.Value(_kinds[i], StatusText.Of(_kinds[i], unit));
        ShowFigure(master.SDName).Forget();
    }

    async Task ShowFigure(string assetName)
    {
        await _figure.SetSD(assetName);
        if (!IsGone)
            _figure.SetSDMotion(SDMotionEnum.GetWaitName, null);
    }

    public void SetMenuOpen(bool isOpen) => _menuButton.Say(isOpen ? "一覧へ" : "ほかの強化");

    /// <summary>What has changed rises over the figure, line after line.</summary>
    public void ShowDifferences(IReadOnlyList<string> texts)
    {
        for (var i = 0; i < texts.Count; i++)
            Rise(texts[i], i).Forget();
    }

    async Task Rise(string text, int index)
    {
        await Wait.Delay(index * 90, token: Gone);
        var label = Ui.Text(Type.OnPicture with { Size = 32, Color = Palette.Gold }, text);
        var group = new CanvasGroup();
        label.With(group);
        _diffRoot.Put(label.Spot(index % 2 * 300 + 64, 150 + index / 2 * 34, 190, 44));
        _ = label.SlideY(label.Place.AnchoredPosition.Y + 110, RiseSeconds);
        await Wait.Delay(RiseSeconds * 700, token: Gone);
        _ = group.FadeTo(0, RiseSeconds * .3f);
        await Wait.Delay(RiseSeconds * 320, token: Gone);
        label.Object.Destroy();
    }
}
