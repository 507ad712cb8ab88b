using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Data.Container;
using Tarvo.Data.DTO;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>How close unit and player are, what brings them closer, and what each level has given or will give.</summary>
public sealed class UnitImpressionLevelUpDialogView : DialogView
{
    const float LeftWidth = 560;
    const float RowWidth = 800;

    [Inject]
    readonly UnitShareAssets _unitShareAssets;

    readonly Image _unitImage = new() { TakesHits = false };
    readonly Image _beforeBondImage = new() { TakesHits = false };
    readonly Image _afterBondImage = new() { TakesHits = false };
    readonly Label _beforeImpressionLevelText = Ui.Text(Type.Title with { Color = Palette.Plum }, align: TextAlign.MiddleLeft);
    readonly Label _afterImpressionLevelText = Ui.Text(Type.Title with { Color = Palette.CoralDeep }, align: TextAlign.MiddleLeft);
    readonly Sticker _arrow = Ui.Glyph(Sign.Next, 36, Palette.Quiet);
    readonly Label _limitLevelText = Ui.Text(Type.Heading with { Color = Palette.Quiet, Wrap = true }, "これ以上ないほど なかよしです");
    readonly RequirementListView _requirements = new(LeftWidth);
    readonly VerticalGroup _levels = Ui.Column().Named("Levels");
    readonly CustomButton _sendButton = Ui.Gold("おくる", Sign.Heart);
    readonly CustomButton _closeButton = Ui.Quiet("とじる");
    readonly Signal<int> _line = new();

    public UnitImpressionLevelUpDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _unitImage.Place.Stretch();
        (_levels.Spacing, _levels.Align, _levels.Padding) = (20, LayoutAlign.UpperCenter, new Padding(0, 0, 12, 18));
        var scroll = Ui.Scroll(_levels);
        var buttons = Ui.Buttons(_closeButton, _sendButton);
        buttons.Place.Pin(.5f, 0).At(0, 36);
        Body(
            Ui.Panel(
                    "絆",
                    Ui.Window(26, _unitImage).Spot(56, 64, LeftWidth, 212),
                    _beforeBondImage.Spot(70, 300, 80, 80),
                    _beforeImpressionLevelText.Spot(160, 300, 120, 80),
                    _arrow.Spot(290, 322, 36, 36),
                    _afterBondImage.Spot(350, 300, 80, 80),
                    _afterImpressionLevelText.Spot(440, 300, 120, 80),
                    _requirements.Spot(56, 400, LeftWidth, 300),
                    _limitLevelText.Spot(76, 430, LeftWidth - 40, 120),
                    scroll.Spot(LeftWidth + 96, 60, RowWidth + 60, 644),
                    buttons
                )
                .Sized(LeftWidth + RowWidth + 204, 880)
        );
    }

    public Observable<Unit> SendButtonObservable => _sendButton.Clicked;
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    /// <summary>The level whose line is to be heard again.</summary>
    public Observable<int> LineObservable => _line;

    public void Initialize(UnitDTO unit) => SetImage(_unitImage, unit.UnitMaster.SpecialCutinName, cancellation: Gone).Forget();

    public void UpdateImpressionLevel(int currentLevel, bool isMax)
    {
        _beforeBondImage.Sprite = _unitShareAssets.GetBondIconImage(currentLevel);
        _beforeImpressionLevelText.Text = $"Lv{currentLevel}";
        foreach (var part in (SceneObject[])[_arrow, _afterBondImage, _afterImpressionLevelText, _requirements, _sendButton])
            part.Active = !isMax;
        _limitLevelText.Object.Active = isMax;
        if (isMax)
            return;
        _afterBondImage.Sprite = _unitShareAssets.GetBondIconImage(currentLevel + 1);
        _afterImpressionLevelText.Text = $"Lv{currentLevel + 1}";
    }

    public void UpdateRequirements(IReadOnlyList<(ItemDTO Item, int Amount, bool IsBoxUsed)> needed, Action<ItemDTO, int> onClick) =>
        _requirements.Show(needed, onClick);

    public void SetSendButtonInteractable(bool isOn) => _sendButton.Disable = !isOn;

    public void ClearLevels() => _levels.Object.DestroyChildren();

    /// <param name="status">What the level gives; empty when it is the words alone.</param>
    public void AddLevel(int level, string status, bool isLock)
    {
        var card = Ui.Card(
                new Image(_unitShareAssets.GetBondIconImage(level)) { TakesHits = false }.Spot(20, 14, 68, 68),
                Ui.Text(Type.Small, $"Lv{level}", TextAlign.MiddleLeft).Spot(100, 14, 100, 68),
                Ui.Text(Type.Small with { Wrap = true }, status, TextAlign.MiddleLeft).Spot(200, 10, RowWidth - 430, 76),
                Ui.Text(Type.Note, isLock ? $"Lv{level}で解放" : "ことばを きく", TextAlign.MiddleRight).Spot(RowWidth - 224, 14, 200, 68)
            )
            .Sized(RowWidth, 96);
        if (isLock)
            card.Color = new(.8f, .8f, .84f);
        _levels.Put(card);
        Ui.Touchable(card).Clicked.Subscribe(_ => _line.Send(level));
    }
}
