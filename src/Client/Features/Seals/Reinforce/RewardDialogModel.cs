using Tarvo.Presenter;

namespace Tarvo.Model;

/// <summary>The news of a stamp that a seal's level has brought.</summary>
public sealed class RewardDialogModel : BaseModel
{
    public ObjectTemplate SealReinforceRewardDialogPrefab { get; } = ObjectTemplate.Of<RewardDialogPresenter>();
}
