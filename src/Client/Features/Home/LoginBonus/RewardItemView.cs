/*
 * Builds one day's card and moves it between its looks: open, next and received. Call Initialize
 * first: it picks either the item icon or the seal icon and restores the stamp of days already
 * received. PlayGetAnimation then stamps the card while the player watches, and PickUpNextItem
 * marks it as the next one. The stamp and the balloon lie outside the group that SetReceived
 * fades, so they keep their full strength.
 */
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>One day of a login bonus: a card with its reward, stamped once the player has received it.</summary>
public sealed class RewardItemView : BaseView
{
    const float IconSize = 160;

    readonly Card _card = new();
    readonly CanvasGroup _present = new();
    readonly Label _dayText = Ui.Text(Type.Small);
    readonly ItemIconView _itemIconView = new();
    readonly SealIconPresenter _sealIcon = new();
    readonly SceneObject _sealIconParent = new("SealIcon");
    readonly SceneObject _itemIconParent = new("ItemIcon");
    /// <summary>
    /// The tracks address the stamp by the name "Got", which the constructor gives it, so both
    /// strings must change together. The stamp appears at 0 s, shrinks from 1.8 to .92 and settles
    /// at 1 by .36 s; its sound starts at .18 s.
    /// </summary>
    readonly ClipPlayer _getAnimation = new(
        new Clip("Get", .6f)
            .Active("Got", (0, true))
            .Scale("Got", (0, 1.8f), (.2f, 1), (.28f, .92f), (.36f, 1))
            .Alpha("Got", (0, 0), (.12f, 1))
            .Event(.18f, nameof(PlayGetSE))
    );
    readonly SceneObject _getObject;
    readonly SceneObject _nextRewardObject;
    readonly AudioSource _audioSource = new() { Group = AudioMixer.Main.Se };

    /// <param name="day">Counted from 1.</param>
    public RewardItemView(int day)
    {
        Day = day;
        _card.Place.Stretch();
        _dayText.Place.Pin(.5f, 1).At(0, -14).Sized(220, 36);
        foreach (var (parent, icon) in new (SceneObject, SceneObject)[] { (_itemIconParent, _itemIconView), (_sealIconParent, _sealIcon) })
        {
            parent.Place.Pin(.5f, .5f).At(0, -18);
            icon.Place.Size = new(IconSize, IconSize);
            parent.Put(icon);
        }
        var got = Ui.Letters("GET!", 64, 5, Palette.Coral, Palette.Gold, Palette.Mint).Named("Got").With(new CanvasGroup()).Hidden();
        got.Place.At(0, -4).LocalRotation = new(0, 0, 10);
        var next = Ui.Balloon("次はこれ", 22).Named("Next").Hidden();
        next.Place.AnchorMin = next.Place.AnchorMax = new(.5f, 1);
        next.Place.AnchoredPosition = new(0, -16);
        (_getObject, _nextRewardObject) = (got, next);
        this.With(_getAnimation).With(_audioSource).Put(_card, _dayText, _present.Put(_itemIconParent, _sealIconParent), got, next);
    }

    public int Day { get; }

    public void Initialize(string assetName, int rewardNum, int previousReceiveDay, bool isSeal)
    {
        _dayText.Text = $"{Day}日目";
        if (!isSeal)
            _itemIconView.Initialize(assetName, rewardNum, raycastTarget: false);
        (_sealIconParent.Active, _itemIconParent.Active) = (isSeal, !isSeal);
        (_getObject.Active, _nextRewardObject.Active) = (Day < previousReceiveDay, false);
        // With previousReceiveDay 3, days 1 and 2 start out stamped and day 3 doesn't, so that its
        // stamp can still be animated.
        SetReceived(Day < previousReceiveDay);
    }

    public async Task PlayGetAnimation()
    {
        _getAnimation.Play();
        // Waits for the clip to start before waiting for its end. Otherwise a clip that isn't
        // playing yet would count as finished, and the reward would fade before its stamp lands.
        await Wait.Until(() => _getAnimation.IsPlaying, Gone);
        await Wait.While(() => _getAnimation.IsPlaying, Gone);
        SetReceived(true);
    }

    /// <summary>Fades a received reward, so that its stamp stands out.</summary>
    void SetReceived(bool isReceived)
    {
        _card.Tint = isReceived ? Palette.Gold.Light(.4f) : null;
        _present.Alpha = isReceived ? .5f : 1;
    }

    /// <summary>Highlights tomorrow's reward.</summary>
    public void PickUpNextItem()
    {
        _nextRewardObject.Active = _card.Chosen = true;
        PlayNextSE();
    }

    public void PlayNextSE() => this.PlaySound("star").Forget();

    public void PlayGetSE() => this.PlaySound("seal").Forget();
}
