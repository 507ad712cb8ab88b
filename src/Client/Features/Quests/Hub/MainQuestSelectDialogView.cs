using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.QuestList;

/// <summary>Which part of the story.</summary>
public sealed class MainQuestSelectDialogView : DialogView
{
    readonly CustomButton _mainQuestButton = Ui.Primary("ものがたりへ", Sign.Flag, 48);
    readonly CustomButton _secondaryMainQuestButton = Ui.Secondary("第2部へ", Sign.Flag, 48);
    readonly CustomButton _closeButton = Ui.Quiet("もどる");

    public MainQuestSelectDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        var figure = Ui.Figure(Cast.Haruno with { Pose = Pose.Win }, 230);
        figure.Place.At(0, 24);
        Body(
            Ui.Dialog("メインクエスト", 1000, 720, Ui.Buttons(_closeButton))
                .Put(figure, _mainQuestButton.Spot(80, 356, 404, 150), _secondaryMainQuestButton.Spot(516, 356, 404, 150))
        );
    }

    public Observable<Unit> MainQuestButtonObservable => _mainQuestButton.Clicked;
    public Observable<Unit> SecondaryMainQuestButtonObservable => _secondaryMainQuestButton.Clicked;
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    /// <summary>A single part stands in the middle.</summary>
    public void Initialize(bool isAvailableSecondaryMain)
    {
        if (isAvailableSecondaryMain)
            return;
        _secondaryMainQuestButton.Object.Active = false;
        _mainQuestButton.Spot(248, 356, 504, 150);
    }
}
