namespace Tarvo.Model.Shared;

/// <summary>The present box as its dialog shows it: in one order or the other.</summary>
public sealed class PresentBoxDialogModel : BaseModel
{
    [Inject]
    readonly PresentBoxModel _presentBoxModel;

    [Inject]
    readonly MissionModel _missionModel;

    readonly Signal _updateViewCommand = new();

    /// <summary>Asks for the list to be drawn anew.</summary>
    public Observable<Unit> UpdateViewCommand => _updateViewCommand;
    public bool IsAscending { get; private set; }
    public int TotalCount => _presentBoxModel.TotalCount;

    public IReadOnlyList<PresentDTO> Presents =>
        IsAscending
            ? [.. _presentBoxModel.Presents.OrderBy(static present => present.Id)]
            : [.. _presentBoxModel.Presents.OrderByDescending(static present => present.Id)];

    public IReadOnlyList<PresentDTO> ReceivedPresents => _presentBoxModel.ReceivedPresents;

    /// <summary>Seal missions of the chain's current link count what presents bring.</summary>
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

    /// <returns>Nothing when another call was under way.</returns>
    public async Task<PresentReceiveDTO?> ReceivePresent(PresentDTO present) =>
        Show(await _presentBoxModel.Receive(present.Id, SealCategoryCode));

    /// <returns>Nothing when another call was under way.</returns>
    public async Task<PresentReceiveDTO?> ReceivePresentAll() => Show(await _presentBoxModel.ReceiveAll(IsAscending, SealCategoryCode));

    PresentReceiveDTO? Show(PresentReceiveDTO? result)
    {
        if (result is not null)
            _updateViewCommand.Send();
        return result;
    }
}
