using Mirel.Engine;
using R3;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Scene;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>One way to grow: what the next step brings on the left, what it takes on the right.</summary>
public sealed class GrowthMenuView : BaseView
{
    public const float Width = 1108;
    public const float Height = 744;
    const float LeftWidth = 580;
    const float RightX = LeftWidth + 36;
    const float RightWidth = Width - RightX;
    const float RowHeight = 48;

    static readonly Enum[] _kinds = [.. StatusType.GetOtherTypes().Cast<Enum>(), .. StatusType.GetTypesWithoutMP().Cast<Enum>()];

    readonly Label _now = Ui.Text(Type.Title with { Color = Palette.Plum });
    readonly Label _next = Ui.Text(Type.Title with { Color = Palette.CoralDeep });
    readonly Sticker _arrow = Ui.Glyph(Sign.Next, 36, Palette.Quiet);
    readonly Label _description = Ui.Text(Type.Small with { Wrap = true, Align = TextAlign.TopLeft });
    readonly SceneObject _status = new("Status");
    readonly Label[] _values = [.. _kinds.Select(static _ => Ui.Text(Type.Number, align: TextAlign.MiddleRight))];
    readonly Label[] _differences =
    [
        .. _kinds.Select(static _ => Ui.Text(Type.Number with { Color = Palette.MintDeep }, align: TextAlign.MiddleRight)),
    ];
    readonly VerticalGroup _abilities = Ui.Column().Named("Abilities");
    readonly RequirementListView _requirements = new(RightWidth - 32);
    readonly Card _rightCard = Ui.Card();
    readonly Label _maxText = Ui.Text(Type.Heading with { Wrap = true, Color = Palette.Quiet }, "いちばん上まで\n強化しました");
    readonly CustomButton _actionButton = Ui.Gold("強化する", size: 40);
    readonly Signal<string> _ability = new();

    public GrowthMenuView()
    {
        for (var i = 0; i < _kinds.Length; i++)
        {
            var y = i * RowHeight;
            _status.Put(
                Ui.Text(Type.Note with { Size = 24 }, StatusText.Name(_kinds[i]), TextAlign.MiddleLeft).Spot(4, y, 160, RowHeight - 4),
                _values[i].Spot(170, y, 230, RowHeight - 4),
                _differences[i].Spot(410, y, 166, RowHeight - 4),
                Ui.Rule(LeftWidth).Spot(0, y + RowHeight - 4, LeftWidth, 3)
            );
        }
        (_abilities.Spacing, _abilities.Align) = (20, LayoutAlign.UpperCenter);
        this.Put(
            Ui.Card(_now.Spot(16, 10, 250, 76), _arrow.Spot(272, 30, 36, 36), _next.Spot(314, 10, 250, 76)).Spot(0, 8, LeftWidth, 96),
            _status.Spot(0, 124, LeftWidth, 450),
            _description.Spot(8, 576, LeftWidth - 16, 160),
            _abilities.Spot(0, 128, LeftWidth, 600),
            _rightCard
                .Put(
                    Ui.Text(Type.Heading, "必要な素材").Spot(0, 14, RightWidth, 48),
                    _requirements.Spot(16, 70, RightWidth - 32, 500),
                    _maxText.Spot(20, 90, RightWidth - 40, 200)
                )
                .Spot(RightX, 8, RightWidth, 590),
            _actionButton.Spot(RightX + 20, 624, RightWidth - 40, 112)
        );
    }

    public Observable<Unit> ActionButtonObservable => _actionButton.Clicked;

    /// <summary>The group of the ability that was tapped.</summary>
    public Observable<string> AbilityObservable => _ability;

    public void Show(UnitDTO unit, GrowthStep step, bool canPay)
    {
        (_now.Text, _next.Text) = (step.Now, step.IsMax ? "MAX" : step.Next);
        _description.Text = step.Description;
        _actionButton.Say(step.ActionLabel);
        _actionButton.Disable = !canPay || step.IsMax;
        _actionButton.Object.Active = !step.IsMax;
        _maxText.Object.Active = step.IsMax;
        _requirements.Object.Active = !step.IsMax;
        _status.Active = step.Abilities.Count == 0;
        for (var i = 0; i < _kinds.Length; i++)
        {
            var now = StatusText.Of(_kinds[i], unit);
            var difference = step.Preview is { } after ? StatusText.Of(_kinds[i], after) - now : 0;
            _values[i].Text = StatusText.Value(_kinds[i], now);
            _differences[i].Text = difference == 0 ? "" : StatusText.Difference(_kinds[i], difference);
        }
        ShowAbilities(step.Abilities);
    }

    void ShowAbilities(IReadOnlyList<ActiveAbilityMaster> abilities)
    {
        _abilities.Object.DestroyChildren();
        foreach (var ability in abilities)
        {
            var card = Ui.Card(
                    Ui.Text(Type.Small, $"{ability.Name}  Lv.{ability.Level}", TextAlign.MiddleLeft).Spot(24, 12, LeftWidth - 48, 40),
                    Ui.Text(Type.Note with { Wrap = true, Align = TextAlign.TopLeft }, ability.Description).Spot(24, 56, LeftWidth - 48, 84)
                )
                .Sized(LeftWidth, 150);
            _abilities.Put(card);
            Ui.Touchable(card).Clicked.Subscribe(_ => _ability.Send(ability.GroupCode));
        }
    }

    public void ShowRequirements(IReadOnlyList<(ItemDTO Item, int Amount, bool IsBoxUsed)> needed, Action<ItemDTO, int> onClick) =>
        _requirements.Show(needed, onClick);

    /// <summary>Below the materials is room for what only one menu has.</summary>
    public void SetExtra(Component part)
    {
        _requirements.Spot(16, 70, RightWidth - 32, 300);
        _rightCard.Put(part.Spot(0, 384, RightWidth, 196));
    }
}
