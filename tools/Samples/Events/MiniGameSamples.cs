/*
 * Registers the mini game's top screen, its board in play and its two dialogs. The top screen is
 * filled through its views alone, whereas the board and the result dialog first store their data
 * in a model that the presenters then use.
 */
using Tarvo.Model;
using Tarvo.Presenter;

namespace Tarvo.Shared;

sealed class MiniGameSamples : ISampleSource
{
    public void AddSamples()
    {
        Samples.Add("mini-game-top", Top);
        Samples.Add("mini-game", static () => new Table());
        Samples.AddDialog("mini-game-retire", ObjectTemplate.Of<MiniGameRetireDialogPresenter>());
        Samples.AddDialog("mini-game-result", new ObjectTemplate("Result", static () =>
            {
                // Stored before the presenter exists, so the scores are there from its creation
                // on.
                Stage.Current.Shared.Get<MiniGameResultDialogModel>().SetData(new() { Score = 12_480_000 }, 9_876_000);
                return new MiniGameResultDialogPresenter();
            }), moment: 3);
    }

    static SceneObject Top()
    {
        var board = new View.MiniGameTop.ScoreBoardView();
        var rows = board.CreateContent(2);
        // The two rows cover the extremes, a score of 0 and a six-digit one. The border line
        // belongs to the upper row only, so none is drawn below the last.
        rows[0].Initialize(ContentsRankingMaster.KIND.MiniGameThreeDaily, 0, showBorderLine: true);
        rows[1].Initialize(ContentsRankingMaster.KIND.MiniGameThree, 124_800, showBorderLine: false);
        var view = new View.MiniGameTop.MainUIView(board, new SceneObject());
        view.SetName("とても長い名前のぺたぺたシール合わせ");
        view.SetBestScoreText(12_480_000);
        view.SetTermText("2031/12/28 23:59まで");
        return Ui.Layer("Top", Ui.Desk(), view);
    }

    sealed class Table : Component
    {
        [Inject]
        readonly MiniGameModel _miniGameModel;

        protected override void OnCreated()
        {
            SamplePlayer.Enter();
            var seals = WholeWorld.World.Rows<SealMaster>().Take(24);
            // The seals must be in the model before the scene's initialiser is copied in below.
            // Take gives fewer than 24 if the world has fewer.
            _miniGameModel.UpdateMiniGame(new() { SealCodes = [.. seals.Select(static seal => seal.Code)] });
            Place.Stretch();
            ObjectTemplate.Of<Presenter.MiniGame.SceneInitializePresenter>().Copy(this);
        }
    }
}
