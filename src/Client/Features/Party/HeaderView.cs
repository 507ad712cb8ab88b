using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Data;
using Tarvo.Data.Container;
using Tarvo.Data.Enum.Shared;
using Tarvo.Shared;

namespace Tarvo.View.PartyEdit;

/// <summary>What the quest asks for and what the parties bring: enemies, rules, power and cost.</summary>
public sealed class HeaderView : BaseView
{
    const float MarkSize = 30;

    static readonly UnitEnum.ELEMENT[] _elements =
    [
        UnitEnum.ELEMENT.Red,
        UnitEnum.ELEMENT.Blue,
        UnitEnum.ELEMENT.Green,
        UnitEnum.ELEMENT.Yellow,
        UnitEnum.ELEMENT.Purple,
        UnitEnum.ELEMENT.Black,
        UnitEnum.ELEMENT.White,
    ];

    readonly Label _powerText = Ui.Text(Type.Great with { Size = 42, Color = Palette.Gold }, align: TextAlign.MiddleRight);
    readonly Label _costText = Ui.Text(Type.OnPicture, align: TextAlign.MiddleRight);
    readonly Gauge _costGauge = Ui.Gauge(0, Palette.Gold);
    readonly CustomButton _enemyInfoButton = Ui.Quiet("てき情報", size: 24)
        .With(new TutorialObject(TutorialEnum.STATE.PARTY_EDIT, TutorialObject.EnemyInfo));
    readonly CustomButton _eventEffectButton = Ui.Gold("特効", size: 24);
    readonly CustomButton _ruleButton = Ui.Secondary("ルール", size: 24);
    readonly Sticker[] _attributeImages = [.. _elements.Select(static element => Ui.Mark(element.ToArt(), MarkSize))];

    public HeaderView()
    {
        Place.Stretch();
        _enemyInfoButton.SeTypeValue = CustomButton.SE_TYPE.DECIDE;
        _costText.Markup = true;
        for (var i = 0; i < _attributeImages.Length; i++)
            this.Put(_attributeImages[i].OnScreen(1000 + i * (MarkSize + 4), 14, MarkSize, MarkSize, LayoutAlign.UpperRight));
        this.Put(
            _enemyInfoButton.OnScreen(1000, 60, 234, 52, LayoutAlign.UpperRight),
            _ruleButton.OnScreen(1254, 60, 150, 52, LayoutAlign.UpperRight).Hidden(),
            _eventEffectButton.Sized(150, 40).Hidden(),
            OnDesk("総戦力").OnScreen(1460, 22, 110, 44, LayoutAlign.UpperRight),
            _powerText.OnScreen(1570, 20, 318, 48, LayoutAlign.UpperRight),
            OnDesk("コスト").OnScreen(1460, 68, 110, 30, LayoutAlign.UpperRight),
            _costText.OnScreen(1570, 68, 318, 30, LayoutAlign.UpperRight),
            _costGauge.OnScreen(1462, 104, 424, 14, LayoutAlign.UpperRight)
        );
    }

    static Label OnDesk(string text) => Ui.Text(Type.OnPicture, text, TextAlign.MiddleLeft);

    public Observable<Unit> EnemyInfoButtonObservable => _enemyInfoButton.Clicked;
    public Observable<Unit> EventEffectButtonObservable => _eventEffectButton.Clicked;
    public Observable<Unit> RuleButtonObservable => _ruleButton.Clicked;

    /// <summary>Moves into the header that all screens share.</summary>
    public SceneObject EventEffectButton => _eventEffectButton.Object;
    public System.Numerics.Vector2 EventEffectButtonOffsetPos { get; } = new(129, 32);

    public void Initialize(bool hasRule) => _ruleButton.Object.Active = hasRule;

    /// <param name="overrideCostLimit">The quest's own limit; 0 for none.</param>
    public void SetContent(int totalPower, int totalCost, int costLimit, int overrideCostLimit)
    {
        _powerText.Text = $"{totalPower:N0}";
        var limit = overrideCostLimit >= 1 ? overrideCostLimit : costLimit;
        var isOver = totalCost > limit;
        _costText.Text =
            (isOver ? Colored(Palette.Coral, totalCost) : $"{totalCost}")
            + " / "
            + (overrideCostLimit >= 1 ? Colored(Palette.Gold, limit) : $"{limit}");
        _costGauge.Value = limit > 0 ? (float)totalCost / limit : 1;
        _costGauge.Hue = isOver ? Palette.Coral : Palette.Gold;
    }

    static string Colored(SkiaSharp.SKColor color, int number) =>
        $"<color=#{color.Red:x2}{color.Green:x2}{color.Blue:x2}ff>{number}</color>";

    public void SetEnemyAttributes(IReadOnlyList<UnitEnum.ELEMENT> elementTypes)
    {
        for (var i = 0; i < _elements.Length; i++)
            _attributeImages[i].Alpha = elementTypes.Contains(_elements[i]) ? 1 : .2f;
    }

    public void SetActiveEventEffectButton(bool isActive) => _eventEffectButton.Object.Active = isActive;
}
