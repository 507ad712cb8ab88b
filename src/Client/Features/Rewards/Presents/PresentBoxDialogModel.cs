namespace Tarvo.Model.Shared;

/// <summary>The present box in the order that its dialog shows.</summary>
public sealed class PresentBoxDialogModel : BaseModel
{
    [Inject]
    readonly PresentBoxModel _presentBoxModel;

    [Inject]
    readonly MissionModel _missionModel;

    readonly Signal _updateViewCommand = new();

    /// <summary>Sent when the list has to be updated.</summary>
    public Observable<Unit> UpdateViewCommand => _updateViewCommand;
    public bool IsAscending { get; private set; }
    public int TotalCount => _presentBoxModel.TotalCount;

    public IReadOnlyList<PresentDTO> Presents =>
        IsAscending
            ? [.. _presentBoxModel.Presents.OrderBy(static present => present.Id)]
            : [.. _presentBoxModel.Presents.OrderByDescending(static present => present.Id)];

    public IReadOnlyList<PresentDTO> ReceivedPresents => _presentBoxModel.ReceivedPresents;

    /// <summary>The contents of presents count for the current category of seal missions.</summary>
    string SealCategoryCode => _missionModel.GetActiveSealMissionCategoryMaster()?.Code ?? "";

    public Task Initialize()
    {
        IsAscending = false;
        return GetPresents();
    }

    public Task GetPresents() => _presentBoxModel.GetPresents();

    public void SetIsAscending(bool isOn)
    {
        IsAscending = isOn;
        _updateViewCommand.Send();
    }

    /// <returns>Null if another request was running.</returns>
    public async Task<PresentReceiveDTO?> ReceivePresent(PresentDTO present) =>
        Show(await _presentBoxModel.Receive(present.Id, SealCategoryCode));

    /// <returns>Null if another request was running.</returns>
    public async Task<PresentReceiveDTO?> ReceivePresentAll() => Show(await _presentBoxModel.ReceiveAll(IsAscending, SealCategoryCode));

    PresentReceiveDTO? Show(PresentReceiveDTO? result)
    {
        if (result is not null)
            _updateViewCommand.Send();
        return result;
    }
}
