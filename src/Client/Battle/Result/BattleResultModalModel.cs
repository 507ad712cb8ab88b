namespace Tarvo.Model.Battle;

/// <summary>The end of a battle.</summary>
public sealed class BattleResultModalModel
{
    public ObjectTemplate? ModalPrefab { get; set; }
}
