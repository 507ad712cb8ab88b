using System.Globalization;
using Tarvo.View.EventMap;

namespace Tarvo.Presenter.EventMap;

/// <summary>Shows the logo of an event or a contest, and how long it can be played.</summary>
public sealed class LogoPresenter : BasePresenter
{
    [Inject]
    readonly Model.EventMap.SceneModel _eventMapSceneModel;

    [Inject]
    readonly Model.DamageRanking.SceneModel _damageRankingSceneModel;

    readonly LogoView _view = new();

    public LogoPresenter() => _view.Object.Add(this);

    /// <summary>Shows the current event. One that was never playable counts as over.</summary>
    public void Initialize()
    {
        if (_eventMapSceneModel.EventMaster is not { } eventMaster)
            return;
        var ends = _eventMapSceneModel.GetEventSectionMasters.Where(static row => row.IsChallenge).Select(static row => row.EndAtDateTime);
        Show(eventMaster.LogoAssetName, ends.DefaultIfEmpty(DateTime.MinValue).Max());
    }

    public void DamageRankingInitialize()
    {
        if (_damageRankingSceneModel.QuestMaster is { } quest)
            Show(quest.LogoName, quest.EndAt);
    }

    public void Show(string logoAssetName, DateTime end) =>
        _view.Initialize(end.ToString("yyyy/MM/dd HH:mm", CultureInfo.InvariantCulture), logoAssetName, endContent: end < ServerTime.Now);
}
