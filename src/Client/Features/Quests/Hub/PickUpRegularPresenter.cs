/*
 * Shows a featured contest with its name and remaining time, and enters the all-out battle on a
 * click. Only that kind gets a badge.
 */
using Mirel.MVRP;
using Tarvo.Model.Master;

namespace Tarvo.Presenter.QuestList;

/// <summary>A featured contest that belongs to no event. Only an all-out battle can be entered from here.</summary>
public sealed class PickUpRegularPresenter() : PickUpPresenter(QuestListBalloonKindEnum.KIND.RegularEvent)
{
    [Inject]
    readonly RegularMasterModel _regularMasterModel;

    public void Initialize(QuestPickUpMaster questPickUpMaster)
    {
        if (_regularMasterModel.GetRegularMaster(questPickUpMaster.Code) is not { } regular)
            return;
        // The first section supplies the end. Without a section the end is null, and Show leaves
        // out the remaining time.
        var section = _regularMasterModel.GetRegularSectionMastersByRegularCode(regular.Code)?.FirstOrDefault();
        Show(questPickUpMaster, regular.Name, section?.EndAtDateTime, () => OnClickPickUpButton(regular.Kind));
        if (regular.Kind == RegularMaster.KIND.AllOutBattle)
            View.Badge.Initialize(BadgePresenter.BadgeType.AllOutBattle_NotReceivedReward, regular.Code);
    }

    void OnClickPickUpButton(RegularMaster.KIND kind)
    {
        // The open contest of this kind is looked up at the click, not when the button was built.
        // If none is open by then, nothing happens.
        if (
            _regularMasterModel.GetNowOpenRegularMaster(kind) is { Kind: RegularMaster.KIND.AllOutBattle } open
            && _regularMasterModel.GetRegularContentsMasterByContentKind(open.Code, RegularContentsMaster.KIND.AllOutBattle) is { } content
        )
            EnterScene(SceneCodes.AllOutBattleChallenge, content.KindCode);
    }
}
