using Mirel.MVRP;
using Mirel.MVRP.Model;
using Tarvo.Shared;

namespace Tarvo.Model;

/// <summary>The settings of battles, opened from a battle or from the menu.</summary>
public sealed class BattleConfigDialogModel : DialogModel
{
    public override ObjectTemplate? DialogPrefab { get; set; } = SharedDialogs.BattleConfig;

    public SceneCodes CurrentScene { get; private set; }

    public void Initialize(SceneCodes scene) => CurrentScene = scene;
}
