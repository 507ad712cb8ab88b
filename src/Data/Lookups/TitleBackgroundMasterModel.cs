using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>Pictures of the title screen. No table contains them yet.</summary>
public sealed class TitleBackgroundMasterModel
{
    public IReadOnlyList<TitleBackgroundMaster> TitleBackgroundMasters { get; private set; } = [];

    public void MastersSetup(IReadOnlyList<TitleBackgroundMaster> masters) => TitleBackgroundMasters = masters;
}
