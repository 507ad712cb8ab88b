/*
 * Holds one settable template for the modal, null until assigned.
 */
namespace Tarvo.Model.Battle;

public sealed class BattleResultModalModel
{
    public ObjectTemplate? ModalPrefab { get; set; }
}
