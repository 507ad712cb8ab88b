using Tarvo.Art;

namespace Tarvo.View;

/// <summary>A passive ability in one line. Until the unit has it, it is grey and shows the number of stars that unlocks it.</summary>
public sealed class PassiveAbilityInfoView : BaseView
{
    readonly Card _card = Ui.Card();
    readonly Label _description = Ui.Text(Type.Note, align: TextAlign.MiddleLeft);
    readonly Label _lockedInfoText = Ui.Text(Type.Note with { Color = Palette.CoralDeep });
    readonly SceneObject _lockedInfoObj;

    public PassiveAbilityInfoView()
    {
        _lockedInfoObj = Ui.Row(Ui.Stars(1, 1, 24), _lockedInfoText).Gap(2);
        _card.Holding(Ui.Row(_description.Grow(), _lockedInfoObj).Gap(8), new Padding(16, 14, 0, 0)).High(44).With(this);
    }

    public void Initialize(PassiveAbilityMaster master, bool isLock)
    {
        (_description.Text, _description.Color) = (master.Description, isLock ? Palette.Quiet : Palette.Plum);
        _card.Tint = isLock ? Palette.Haze.Light(.55f) : Palette.Mint.Light(.7f);
        _lockedInfoObj.Active = false;
    }

    public void Initialize(PassiveAbilityMaster master, int unlockRank, bool isLock)
    {
        Initialize(master, isLock);
        (_lockedInfoObj.Active, _lockedInfoText.Text) = (isLock, $"{unlockRank}で解放");
    }
}
