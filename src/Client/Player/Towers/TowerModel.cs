using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>The player's progress in each tower, including those never entered.</summary>
public sealed class TowerModel : BaseModel
{
    [Inject]
    readonly TowerMasterModel _towerMasterModel;

    [Inject]
    readonly RegularMasterModel _regularMasterModel;

    [Inject]
    readonly CampaignMasterModel _campaignMasterModel;

    readonly Signal _serverChanged = new();
    List<TowerDTO> _towers = [];

    public IReadOnlyList<TowerDTO> Towers => _towers;
    public Observable<Unit> ServerChangedObservable => _serverChanged;

    public void SetAtLogin(IReadOnlyList<TowerDTO> towers)
    {
        _towers = [.. towers];
        _serverChanged.Send();
    }

    public void SetMasters()
    {
        foreach (var master in _towerMasterModel.TowerMasers.OrderBy(row => row.SortOrder))
        {
            if (GetTower(master.Code) is not { } tower)
                _towers.Add(tower = new(master.Code));
            tower.SetMaster(master, _towerMasterModel.GetRewardPickUpMaster(master.Code, tower.CurrentLevel));
        }
    }

    public void UpdateTowers(IReadOnlyList<TowerDTO> towers)
    {
        _towers.Merge(towers, known => known.TowerCode);
        SetMasters();
        _serverChanged.Send();
    }

    public IReadOnlyList<TowerDTO> GetOpenTowers() =>
        [
            .. _regularMasterModel
                .GetRegularContentsMastersByKind(RegularContentsMaster.KIND.Tower)
                .Where(row => row.BeginningAtDateTime <= ServerTime.Now && ServerTime.Now <= row.EndAtDateTime)
                .Select(row => GetTower(row.KindCode))
                .OfType<TowerDTO>(),
        ];

    /// <summary>Whether a tower is open today, and on which weekdays. During a campaign, the campaign's days apply.</summary>
    public (bool IsOpen, string Days) OpeningOf(TowerMaster tower) =>
        _campaignMasterModel.GetNowOpenCampaignContentMasters().FirstOrDefault(row => row.IsTowerCampaign && row.KindCode == tower.Code)
            is { } campaign
            ? (campaign.IsTowerEnableNowTime(ServerTime.Now), campaign.TowerOpenDaysString ?? "")
            : (tower.IsTowerEnableNowTime(ServerTime.Now), tower.OpenDaysString);

    /// <summary>Called when a tower's mission rewards have been claimed elsewhere.</summary>
    public void ExecuteServerChangedObservable() => _serverChanged.Send();

    public Task<RankingDTOs> GetRanking(string towerCode) => new TowerProxy(this).Ranking(towerCode);

    /// <summary>The parties with which other players have cleared the floor.</summary>
    public async Task<IReadOnlyList<QuestClearParty>> ClearParties(string towerCode, int level) =>
        (await new TowerProxy(this).ClearParties(towerCode, level)).ClearParties;

    /// <summary>Pays for more attempts today. The screen merges the response after showing it.</summary>
    public Task<RecoverDTOs> Recover(string towerCode) => new TowerProxy(this).Recover(towerCode);

    TowerDTO? GetTower(string code) => _towers.Find(tower => tower.TowerCode == code);
}
