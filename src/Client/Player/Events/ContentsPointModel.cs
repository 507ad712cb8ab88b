namespace Tarvo.Model;

/// <summary>The points that the player has earned in events and contests, and the rewards claimed for them.</summary>
public sealed class ContentsPointModel : BaseModel
{
    [Inject]
    readonly RewardModel _rewardModel;

    readonly Signal _serverChanged = new();
    List<ContentsPointDTO> _contentsPoints = [];
    List<ContentsPointRewardDTO> _contentsPointRewards = [];

    public IReadOnlyList<ContentsPointDTO> ContentsPoints => _contentsPoints;
    public IReadOnlyList<ContentsPointRewardDTO> ContentsPointRewards => _contentsPointRewards;

    /// <summary>Sent when points have been merged or rewards claimed.</summary>
    public Observable<Unit> ServerChangedObservable => _serverChanged;

    /// <param name="reset">Whether the list replaces all points, without notifying observers.</param>
    public void SetContentsPoints(IReadOnlyList<ContentsPointDTO>? contentsPoints, bool reset)
    {
        if (contentsPoints is null)
            return;
        Set(ref _contentsPoints, contentsPoints, reset, point => point.ContentsPointCode);
        if (!reset)
            _serverChanged.Send();
    }

    /// <param name="reset">Whether the list replaces all rewards.</param>
    public void SetContentsPointRewards(IReadOnlyList<ContentsPointRewardDTO>? contentsPointRewards, bool reset)
    {
        if (contentsPointRewards is not null)
            Set(ref _contentsPointRewards, contentsPointRewards, reset, reward => reward.ContentsPointItemCode);
    }

    public ContentsPointDTO? GetContentsPointByContentsPointCode(string code) =>
        _contentsPoints.Find(point => point.ContentsPointCode == code);

    /// <summary>Claims every reward that the points have reached.</summary>
    public async Task<ContentsPointRewardReceiveDTO> ReceiveContentsPointReward(string contentsPointCode)
    {
        var answer = await new ContentsPointProxy(this).ReceiveContentsPointReward(contentsPointCode);
        _contentsPointRewards.AddRange(answer.ContentsPointRewards);
        _rewardModel.Receive(answer);
        _serverChanged.Send();
        _rewardModel.SetMasters(answer.IconResult);
        return answer;
    }

    static void Set<T>(ref List<T> known, IReadOnlyList<T> given, bool reset, Func<T, string> key)
    {
        if (reset)
        {
            known = [.. given];
            return;
        }
        known.Merge(given, key);
    }
}
