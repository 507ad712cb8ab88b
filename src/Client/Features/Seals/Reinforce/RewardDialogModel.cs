using Tarvo.Presenter;

namespace Tarvo.Model;

/// <summary>The dialog for a stamp that a seal's level has earned.</summary>
public sealed class RewardDialogModel : BaseModel
{
    public ObjectTemplate SealReinforceRewardDialogPrefab { get; } = ObjectTemplate.Of<RewardDialogPresenter>();
}
