using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Draws attention to a kind of quests, for as long as the server wants it.</summary>
public sealed class QuestListBalloonPresenter : BasePresenter
{
    [Inject]
    readonly QuestListBalloonMasterModel _questListBalloonMasterModel;

    readonly QuestListBalloonView _view = new();
    QuestListBalloonKindEnum.KIND _balloonEnum;

    public QuestListBalloonPresenter(QuestListBalloonKindEnum.KIND kind)
    {
        _balloonEnum = kind;
        _view.Object.Add(this);
    }

    string AssetName => _questListBalloonMasterModel.GetQuestListBalloonMasters(_balloonEnum) is [var first, ..] ? first.AssetName : "";

    protected override void OnEnabled() => Initialize();

    public void Initialize() => _view.Initialize(AssetName);

    /// <summary>The second featured map has a balloon of its own.</summary>
    public void ChangePickUpMapBalloonEnum()
    {
        if (_balloonEnum != QuestListBalloonKindEnum.KIND.PickUpMap)
            return;
        _balloonEnum = QuestListBalloonKindEnum.KIND.PickUpMap2;
        _view.ChangeImage(AssetName);
    }
}
