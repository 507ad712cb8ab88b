/*
 * Builds the story scene's object tree in one constructor and registers that screen as the
 * template for the scenario scene code. The presenters are only created and layered here. Two of
 * them are made ahead of the tree because each lends a part to another place in it: the effects
 * their filter, the characters their figures over the message.
 */
using Mirel.MVRP;
using Tarvo.Presenter.Scenario;

namespace Tarvo.Shared;

/// <summary>The story's screen, from back to front: the stage, the texts, the controls, and the black between stories.</summary>
public sealed class StoryScreen : Component
{
    public StoryScreen()
    {
        Place.Stretch();
        var effects = new ScreenEffectPresenter();
        var characters = new CharacterPresenter();
        var stage = Ui.Layer(
            "Stage",
            new BGPresenter(),
            characters,
            new StillPresenter(),
            new MoviePresenter(),
            new ScreenBattleEffectPresenter()
        );
        // Added after the stage's other children, the filter lies over background, figures, still
        // and film, but under the texts.
        stage.Add(effects.Filter);
        this.With(new AudioSource())
            .Put(
                stage,
                effects,
                new OverlayEffectPresenter(),
                new MessagePresenter(),
                new OverMessageCharactersPresenter(characters.OverMessage),
                new SendMessagePanelPreesnter(),
                new SelectionPresenter(),
                new OptionButtonsPresenter(),
                new LogPresenter(),
                new SkipDialogPresenter(),
                new TransitionPresenter(),
                new BGMPlayerPresenter(),
                new SEPlayerPresenter(),
                new VoicePlayerPresenter(),
                new EndScenarioPresenter(),
                new SceneInitialize()
            );
    }
}

sealed class StoryScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog) => catalog.Screen(SceneCodes.Scenario, ObjectTemplate.Of<StoryScreen>("Scenario"));
}
