using Mirel.Engine;
using R3;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Data;
using Tarvo.Data.Container;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Share;
using Tarvo.Data.Master;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The chosen seal: who is on it, what it can do, and what its next step costs.</summary>
public sealed class SealReinforceView : BaseView
{
    public const float Width = 804;
    public const float Height = 852;
    const float IconSize = 270;
    const float Left = IconSize + 34;

    /// <summary>From here on breaks are extra ones, which have no end to count towards.</summary>
    const int FirstExBreak = SealMaster.LIMIT_BREAK_MAX_COUNT + 1;

    [Inject]
    readonly SealShareAssets _sealShareAssets;

    readonly Image _sealRarity = new() { TakesHits = false };
    readonly Image _typeIconImage = new() { TakesHits = false };
    readonly Label _typeKindText = Ui.Text(Type.Small, align: TextAlign.MiddleLeft);
    readonly Label _nameVersion = Ui.Text(Type.Note, align: TextAlign.MiddleLeft);
    readonly Label _name = Ui.Text(Type.Title with { Color = Palette.Plum }, align: TextAlign.MiddleLeft);
    readonly CustomButton _favoriteButton;
    readonly Sticker _favoriteOn = Ui.Glyph(Sign.Heart, 52, Palette.Coral);
    readonly Label _supportText = Ui.Text(Type.Small, align: TextAlign.MiddleLeft);
    readonly Label _detailInformation = Ui.Text(Type.Body with { Size = 25, LineSpacing = 10, Align = TextAlign.TopLeft });
    readonly CustomButton _detailButton = Ui.IconButton(Sign.Info, Act.Quiet, 60);
    readonly CustomButton _linkEffectButton = Ui.Quiet("つながり", Sign.Party, 26);
    readonly CustomButton _whereToGetButton = Ui.Quiet("入手できる場所", Sign.Flag, 26);
    readonly CustomButton _collectionButton = Ui.Quiet("コレクション", Sign.Gift, 26);
    readonly SealIconLimitBreakView _limitBreakIcon = new(36);
    readonly Label _limitBreakNumber = Ui.Text(Type.Number, align: TextAlign.MiddleLeft);
    readonly CostLine _limitBreakCost = new();
    readonly CustomButton _limitBreakButton = Ui.Secondary("限界突破", size: 34);
    readonly Label _reinforceNumber = Ui.Text(Type.Title with { Color = Palette.Plum, Size = 46 }, align: TextAlign.MiddleRight);
    readonly Label _reinforceMaxNumber = Ui.Text(Type.Number with { Color = Palette.Quiet }, align: TextAlign.MiddleLeft);
    readonly CostLine _reinforceCost = new();
    readonly CustomButton _reinforceButton = Ui.Primary("レベルアップ", size: 40);
    readonly Label _levelMaxMessage = Ui.Text(Type.Small with { Wrap = true }, "いまは これが いちばん上。\n限界突破で もっと育つ。");
    readonly SceneObject _words = new("Words");
    readonly ParticleSystem _particles = new(
        new ParticleStyle
        {
            Burst = 24,
            Duration = .1f,
            Life = .8f,
            Speed = 420,
            Gravity = -260,
            Size = 1,
            Colors = [Palette.Gold, Palette.Coral, SKColors.White],
            Shape = Shape.Svg(Sign.Star),
        }
    )
    {
        PlaysOnEnable = false,
        TakesHits = false,
    };

    public SealReinforceView(SealIconPresenter sealIcon)
    {
        var heart = new Image { Color = SKColors.Transparent };
        _favoriteButton = Ui.Touchable(heart);
        heart.Put(Ui.Glyph(Sign.Heart, 52, Palette.Haze).Spot(8, 8, 52, 52), _favoriteOn.Spot(8, 8, 52, 52));
        _reinforceButton.SeTypeValue = CustomButton.SE_TYPE.DECIDE;
        this.Put(
                sealIcon.Spot(8, 8, IconSize, IconSize),
                _sealRarity.Spot(Left, 6, 112, 56),
                _typeIconImage.Spot(Left + 130, 4, 60, 60),
                _typeKindText.Spot(Left + 200, 4, 160, 60),
                heart.Named("FavoriteToggle").Spot(Width - 70, 0, 68, 68),
                _nameVersion.Spot(Left, 82, Width - Left, 32),
                _name.Spot(Left, 112, Width - Left, 56),
                Ui.Text(Type.Note, "となりの仲間", TextAlign.MiddleLeft).Spot(Left, 186, 150, 40),
                _supportText.Spot(Left + 154, 186, Width - Left - 154, 40),
                _linkEffectButton.Spot(0, 298, 244, 58),
                _whereToGetButton.Spot(260, 298, 284, 58),
                _collectionButton.Spot(560, 298, 244, 58),
                Ui.Card(
                        Ui.Text(Type.Note, "できること", TextAlign.MiddleLeft).Spot(24, 8, 300, 30),
                        _detailInformation.Spot(24, 40, Width - 130, 96),
                        _detailButton.Spot(Width - 84, 42, 60, 60)
                    )
                    .Spot(0, 374, Width, 144),
                Ui.Card(
                        Ui.Text(Type.Note, "限界突破", TextAlign.MiddleLeft).Spot(24, 10, 130, 46),
                        _limitBreakIcon.Spot(144, 15, 144, 36),
                        _limitBreakNumber.Spot(304, 10, 90, 46),
                        _limitBreakCost.Spot(24, 64, CostLine.Width, CostLine.Height),
                        _limitBreakButton.Spot(Width - 354, 26, 330, 92)
                    )
                    .Spot(0, 532, Width, 144),
                Ui.Card(
                        Ui.Text(Type.Note, "レベル", TextAlign.MiddleLeft).Spot(24, 12, 100, 56),
                        _reinforceNumber.Spot(110, 12, 90, 56),
                        _reinforceMaxNumber.Spot(210, 16, 100, 52),
                        _reinforceCost.Spot(24, 78, CostLine.Width, CostLine.Height),
                        _levelMaxMessage.Spot(Width - 374, 18, 350, 126),
                        _reinforceButton.Spot(Width - 354, 22, 330, 118)
                    )
                    .Spot(0, 690, Width, 162),
                _particles.Spot(IconSize / 2, IconSize / 2, 0, 0),
                _words.Spot(0, 60, Width, 180)
            )
            .Sized(Width, Height);
    }

    public Observable<Unit> OnToggledFavorite => _favoriteButton.Clicked;
    public Observable<Unit> OnClickLimitBreak => _limitBreakButton.Clicked;
    public Observable<Unit> OnClickReinforce => _reinforceButton.Clicked;
    public Observable<Unit> OnClickWhereToGetButton => _whereToGetButton.Clicked;
    public Observable<Unit> OnClickLinkEffectButton => _linkEffectButton.Clicked;
    public Observable<Unit> OnClickDetail => _detailButton.Clicked;
    public Observable<Unit> OnClickCollectionButton => _collectionButton.Clicked;

    public void Initialize(SealDTO seal, ItemDTO? limitBreakItem, ItemDTO? levelUpItem)
    {
        var master = seal.SealMaster;
        _sealRarity.Sprite = _sealShareAssets.GetRarityIconSprite(master.Rarity);
        _typeIconImage.Sprite = _sealShareAssets.GetTypeIconSprite((int)master.Kind);
        _typeKindText.Text = master.Kind.GetValue<string>("NOTIFY_LABEL");
        (_name.Text, _nameVersion.Text) = (master.Name, master.SecondName.Length > 0 ? $"[{master.SecondName}]" : "");
        _favoriteOn.Object.Active = seal.IsFavorite;
        _supportText.Text = seal.NowLimitBreakMaster?.GetSupportText() is { Length: > 0 } support ? support : "—";
        _detailInformation.Text = seal.SealAbilityMasters is { Count: > 0 } ? seal.NowActiveAbilityMaster.Description : "";
        ShowCosts(seal, limitBreakItem, levelUpItem);
        SetReinforceButtonTapGuard(false);
    }

    public void ShowCosts(SealDTO seal, ItemDTO? limitBreakItem, ItemDTO? levelUpItem)
    {
        _limitBreakIcon.Initialize(seal);
        _limitBreakNumber.Object.Active = seal.LimitBreakCount < FirstExBreak;
        _limitBreakNumber.Text = $"{seal.LimitBreakCount}/{SealMaster.LIMIT_BREAK_MAX_COUNT}";
        _limitBreakCost.Show(limitBreakItem, seal.NextItemLimitBreak?.ItemAmount);
        _limitBreakButton.Disable = seal.NextItemLimitBreak is not { } needed || (limitBreakItem?.Quantity ?? 0) < needed.ItemAmount;
        if (seal.NextItemLimitBreak is not null)
            _limitBreakButton.Say(seal.LimitBreakCount < FirstExBreak ? "限界突破" : "EX限界突破");

        var max = seal.NowLimitBreakMaster?.MaxLevel ?? seal.Level;
        var isMax = seal.Level >= max;
        (_reinforceNumber.Text, _reinforceMaxNumber.Text) = ($"{seal.Level}", $"/{max}");
        _reinforceCost.Show(levelUpItem, isMax ? null : seal.NextItemLevelStatus?.ItemAmount);
        _reinforceButton.Disable = (levelUpItem?.Quantity ?? 0) < seal.NextItemLevelStatus?.ItemAmount;
        (_levelMaxMessage.Object.Active, _reinforceButton.Object.Active) = (isMax, !isMax);
    }

    /// <summary>One level at a time: the button rests until the last one has been seen.</summary>
    public void SetReinforceButtonTapGuard(bool on) => _reinforceButton.Interactable = !on;

    public async Task PlayLevelUpAnimation()
    {
        _particles.Play();
        this.PlaySound("levelup").Forget();
        await _reinforceNumber.PressOn().ToTask(Gone).OrCancelled();
    }

    /// <param name="exLimitBreakCount">As it is now.</param>
    public async Task PlayLimitBreakAnimation(int exLimitBreakCount)
    {
        var (text, hues) = exLimitBreakCount switch
        {
            0 => ("限界突破！", new[] { Palette.Coral, Palette.Gold }),
            1 => ("EX かいほう！", new[] { Palette.Gold, Palette.Coral, Palette.Mint }),
            _ => ("EX限界突破！", new[] { Palette.Gold, Palette.GoldDeep }),
        };
        var letters = Ui.Letters(text, 96, 5, hues);
        _words.Put(letters.With(new CanvasGroup()).Spot(0, 0, Width, 180));
        _particles.Play();
        this.PlaySound("levelup").Forget();
        await letters.PressOn().ToTask(Gone).OrCancelled();
        await Wait.Delay(700, token: Gone);
        await letters.PeelOff().ToTask(Gone).OrCancelled();
        letters.Object.Destroy();
    }
}
