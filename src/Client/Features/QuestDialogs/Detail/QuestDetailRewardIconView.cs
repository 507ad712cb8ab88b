/*
 * Holds one icon of 104 by 104 with badges around it. Initialize sets the badges for a reward,
 * CreateIcon puts the icon itself into _iconRoot, and ShowCampaignIcon may follow once the other
 * badges are set, since its place depends on them.
 */
namespace Tarvo.View.Shared;

/// <summary>A reward with its badges.</summary>
public sealed class QuestDetailRewardIconView : BaseView
{
    public const float Size = 104;

    readonly Badge _firstRewardObj = Ui.Badge("初回");
    readonly Badge _pickUpObj = Ui.Badge("注目");
    readonly Badge _eventEffectObj = Ui.Badge("UP");
    readonly Badge _eventExtendObj = Ui.Badge("追加");
    readonly Badge _campaignIconObj = Ui.Badge("さらに増量");
    readonly Stars _missionStarIcons = Ui.Stars(0, 3, 24);
    readonly SceneObject _iconRoot = new("Icon");

    public QuestDetailRewardIconView()
    {
        _iconRoot.Place.Sized(Size, Size);
        // These four badges share one place, 104 / 2 + 10 = 62 above the centre.
        foreach (var badge in new[] { _firstRewardObj, _pickUpObj, _eventEffectObj, _eventExtendObj })
            badge.Shown(1, .85f).Place.At(0, Size / 2 + 10);
        _campaignIconObj.Shown(1, .85f);
        _missionStarIcons.Place.At(0, Size / 2 + 6);
        this.Put(_iconRoot, _firstRewardObj, _pickUpObj, _eventEffectObj, _eventExtendObj, _campaignIconObj, _missionStarIcons)
            .Sized(Size, Size + 36);
    }

    public void Initialize(bool isReward, bool isPickUp, bool isEventEffect, bool isEventExtend, int missionIndex)
    {
        _firstRewardObj.Object.Active = isReward;
        // Gives way to the first-victory badge, which sits in the same place.
        _pickUpObj.Object.Active = isPickUp && !isReward;
        _eventEffectObj.Object.Active = isEventEffect;
        _eventExtendObj.Object.Active = isEventExtend;
        // The index counts from 0, so index 2 shows 3 stars of 3. An index of -1 gives 0 of 0 and
        // hides them.
        _missionStarIcons.Object.Active = missionIndex >= 0;
        (_missionStarIcons.Count, _missionStarIcons.Of) = (missionIndex + 1, missionIndex + 1);
        ShowCampaignIcon(false);
    }

    /// <summary>Replaces the previous icon.</summary>
    /// <param name="size">The icon's own size, from which it is scaled to fit.</param>
    public T CreateIcon<T>(ObjectTemplate template, float size)
        where T : Component
    {
        _iconRoot.DestroyAllChildren();
        var icon = vInstantiate(template, _iconRoot).Get<T>()!;
        // Scales from the icon's own size to 104; an icon of 208 gets 0.5. A size of 0 is not
        // allowed for.
        icon.Place.LocalScale = new(Size / size, Size / size, 1);
        return icon;
    }

    /// <summary>The badge is above the icon like the others, or below it if there already is one.</summary>
    public void ShowCampaignIcon(bool isShow)
    {
        _campaignIconObj.Object.Active = isShow;
        // Below means -52 - 24 = -76, above means 62. Only two badges are checked, because
        // SetCampaign leaves out first-victory, event-added and mission rewards.
        _campaignIconObj.Place.At(0, _pickUpObj.Object.Active || _eventEffectObj.Object.Active ? -Size / 2 - 24 : Size / 2 + 10);
    }

    public void ShowFeaturedActive(bool isFeatured) => _pickUpObj.Object.Active = isFeatured;
}
