using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>The player's stamps outside the chat. Fetching them here doesn't mark new ones as seen.</summary>
public sealed class StampModel : BaseModel
{
    [Inject]
    readonly StampMasterModel _masterModel;

    public IReadOnlyList<StampDTO> Stamps { get; private set; } = [];

    public async Task GetStamp()
    {
        Stamps = await new StampProxy(this).Get();
        SetMasters();
    }

    public void SetMasters()
    {
        foreach (var stamp in Stamps)
            stamp.SetMaster(_masterModel.GetMaster(stamp.Code));
    }
}
