/*
 * Draws one seal and reports presses on it. Initialize and UpdateSeal go through SetAssets, which
 * loads the picture and answers whether the seal is now shown; on false, UpdateSeal stops, because
 * a newer call has taken over or the picture is missing. _loading belongs to the latest load and
 * _sealMaster is the seal last shown, so a repeated seal is not loaded again.
 */
using System.Numerics;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Data.Container;
using Tarvo.Data.MiniGame;

namespace Tarvo.View.MiniGame;

/// <summary>A seal on the card of its family. In the hand, it also shows when the next head comes, and which one.</summary>
public sealed class SealView : BaseView
{
    public static readonly Vector2 Size = new(260, 310);

    readonly Image _button = new() { Color = SKColors.Transparent };
    readonly Sticker _card = new("no-seal", static (_, _) => { });
    readonly SealGroundView _ground = new(Size.X);
    /// <summary>
    /// Transparent until the first picture arrives; SetAssets then turns it white.
    /// </summary>
    readonly Image _sealFrontImage = new() { Color = SKColors.Transparent, TakesHits = false };
    readonly Image _headSealKindIcon = new() { TakesHits = false };
    readonly Image _nextHeadIcon = new() { TakesHits = false };
    readonly Label _nextHeadCountText = Ui.Text(Type.Number with { Size = 40 });
    readonly CanvasGroup _headIconRootObj = new() { BlocksHits = false };
    readonly CanvasGroup _body = new();
    CancellationTokenSource? _loading;
    SealMaster? _sealMaster;
    /// <summary>
    /// Read at the moment of the press, so a subscriber that came before Initialize still gets the
    /// right slot.
    /// </summary>
    int _index;

    public SealView()
    {
        _headIconRootObj.Put(
            new Sticker("next-head", PlayingCards.DrawCountdown).Around(0, 0, 84, 84),
            _nextHeadCountText.Around(0, -12, 70, 50),
            _nextHeadIcon.Around(0, 0, 84, 84).Hidden()
        );
        _body.Put(
            _card.Around(0, 0, Size.X, Size.Y),
            _ground.With(new CanvasGroup { Alpha = .55f, BlocksHits = false }).Around(0, 26, 0, 0),
            _sealFrontImage.Around(0, 26, 224, 224),
            _headSealKindIcon.Around(-98, 124, 84, 84).Hidden()
        );
        // The button measures 290 by 350, a little more than the card, and stays outside _body, so
        // the hover slide doesn't move the touch area from under the pointer.
        this.Sized(Size.X, Size.Y)
            .Put(_button.Around(0, 0, Size.X + 30, Size.Y + 40).Named("Seal"), _body, _headIconRootObj.Around(100, 140, 0, 0).Hidden());
    }

    /// <summary>Sends the slot as soon as it is pressed: against the clock, the release comes too late.</summary>
    public Observable<int> SealFrontClickObservable => PointerTrigger.Of(_button).WentDown.Select(_ => _index);

    public void Initialize(SealMaster sealMaster, PickHeadData pickHeadData, int index)
    {
        (_index, _headIconRootObj.Object.Active, _button.Object.Name) = (index, true, $"Hand{index}");
        var pointer = PointerTrigger.Of(_button);
        pointer
            .Entered.Select(static _ => 12f)
            .Merge(pointer.Left.Select(static _ => 0f))
            .Subscribe(y => _body.SlideY(y, .06f).Unscaled())
            .AddTo(this);
        UpdateSeal(sealMaster, pickHeadData).Forget();
    }

    public async Task UpdateSeal(SealMaster sealMaster, PickHeadData pickHeadData)
    {
        if (pickHeadData.UnitMaster is { } unit)
            SetImage(_nextHeadIcon, unit.FaceName).Forget();
        // Must be compared before SetAssets, which overwrites _sealMaster; afterwards a new seal
        // would look like the old one and not pop.
        var isNew = sealMaster != _sealMaster;
        if (!await SetAssets(sealMaster))
            return;
        _nextHeadCountText.Text = $"{pickHeadData.RemainingPickCountUntilHead}";
        // With 3 picks left the number shows; at 1 or 0 it is hidden.
        _nextHeadCountText.Object.Active = pickHeadData.RemainingPickCountUntilHead > 1;
        _nextHeadIcon.Object.Active = pickHeadData.UnitMaster is not null;
        _headSealKindIcon.Object.Active = sealMaster.IsHead;
        _headSealKindIcon.Sprite = Stage.Current.Shared.Get<SealShareAssets>().GetTypeIconSprite((int)sealMaster.Kind);
        if (isNew)
            _body.Pop(.75f);
    }

    /// <summary>A newer seal cancels the loading of the previous one, so that fast plays never show a late picture.</summary>
    /// <returns>Whether the seal is shown now.</returns>
    public async Task<bool> SetAssets(SealMaster sealMaster)
    {
        // Renewed before the check for the same seal, so that going back also stops a load. With A
        // shown and B loading, a call for A cancels B, whose call returns false, while A's returns
        // true at once.
        var token = Tasks.Renew(ref _loading, Gone).Token;
        if (sealMaster.Code == _sealMaster?.Code)
            return true;
        if (await LoadTextureAsset(sealMaster.FrontName, cancellation: token) is not { } front || token.IsCancellationRequested)
            return false;

        _ground.Show(sealMaster.FrontBGName).Forget();
        (_sealFrontImage.Sprite, _sealFrontImage.Color) = (front, SKColors.White);
        // The old picture is released after the new one is in place, and not at all if both seals
        // use the same one.
        if (_sealMaster is not null && _sealMaster.FrontName != sealMaster.FrontName)
            ReleaseAsset(_sealMaster.FrontName);
        _sealMaster = sealMaster;
        var family = MiniGameLooks.FamilyOf(sealMaster.Category);
        var caption = sealMaster.IsHead ? MiniGameLooks.EffectOf(sealMaster.Kind) : PlayingCards.Of(family).Name;
        _card.Show((family, caption), (c, r) => PlayingCards.Draw(c, r, family, caption));
        return true;
    }
}
