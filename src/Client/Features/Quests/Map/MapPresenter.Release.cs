namespace Tarvo.Presenter.MainQuest;

// Unlocking after the map has appeared: locks break one after the other.
partial class MapPresenter
{
    public virtual Task PlayMapInMotion() => Wait.NextFrame(Gone);

    public virtual Task ReleaseAnimAfterQuests() => Wait.NextFrame(Gone);

    /// <summary>Shows what the quest that was just won has unlocked.</summary>
    public virtual async Task PlayReleaseAnimation()
    {
        foreach (var name in ReleaseMapObjectNames.ToArray())
        {
            if (!IconsByName.TryGetValue(name, out var icon))
                Log.Warning($"解放されるクエストである{name}はこのマップに存在しません。");
            else if (icon.IsOpen)
            {
                await ReleaseFocusScrollAnim(icon.Object.Parent!);
                if (IsGone)
                    return;
                await icon.LockIconBreakAnimation();
            }
        }
        foreach (var name in ReleaseMapContentObjectNames.ToArray())
        {
            if (!_mapContentPresenterDic.TryGetValue(name, out var content))
                Log.Warning($"解放されるコンテンツである{name}はこのマップに存在しません。");
            else if (content.IsOpen)
            {
                await ReleaseFocusScrollAnim(content.Object.Parent!);
                if (IsGone)
                    return;
                await content.LockBreakAnimation();
            }
        }
    }

    /// <summary>Opens areas that unlock by themselves once the player has the required items.</summary>
    public async Task ReleaseQuestsOnMapEnter()
    {
        foreach (var area in MapAreaPresenters.Where(static area => area.IsCheckConditionOnEnterMap))
        {
            if (!await area.CheckReleaseQuestOnEnterMap())
                continue;
            await ReleaseFocusScrollAnim(area.FirstMapIconPresenter!.Object.Parent!);
            if (IsGone)
                return;
            await area.ReleaseQuestOnEnterMap();
        }
    }

    /// <summary>Scrolls to a place, but only on maps of events.</summary>
    async Task ReleaseFocusScrollAnim(SceneObject place)
    {
        if (!_mainQuestMapModels.IsEvent || !_mainQuestMapModels.HasQuestMap)
            return;
        using var hold = HoldBackKey();
        await View.FocusScrollAnim(place.Place.AnchoredPosition.X);
    }
}
