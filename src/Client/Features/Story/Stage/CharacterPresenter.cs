/*
 * Turns each story row into calls on one CharacterView. A new row raises the barrier, loads its
 * figures, then applies speaker, perspective, face and effects in a fixed order, and lowers the
 * barrier again. Loading is asynchronous, so a newer row can arrive meanwhile; the row counter
 * tells the older run to give up.
 */
using Tarvo.Model.Scenario;
using Tarvo.View.Scenario;
using static Tarvo.Data.Master.StorySceneEffectMaster;

namespace Tarvo.Presenter.Scenario;

/// <summary>Brings the figures of a line onto the stage. The story waits until they have loaded, not until they have moved.</summary>
public sealed class CharacterPresenter : ScenarioBarrier
{
    [Inject]
    readonly SceneModel _model;

    readonly CharacterView _view = new();
    /// <summary>
    /// Number of the latest row. A run whose turn differs from it is outdated and must touch
    /// neither the stage nor the barrier.
    /// </summary>
    int _row;

    public CharacterPresenter() => _view.Object.Add(this);

    /// <inheritdoc cref="CharacterView.OverMessage"/>
    public SceneObject OverMessage => _view.OverMessage;

    protected override void OnCreated()
    {
        _model.onStorySceneMasterChanged.Subscribe(OnStorySceneMasterChanged).AddTo(this);
        _model.onIsUiOnChanged.Subscribe(_view.SetVisible).AddTo(this);
    }

    void OnStorySceneMasterChanged(StorySceneMaster? row)
    {
        if (row is null)
            return;
        _blocked = true;
        SetCharacters(row, ++_row).Forget();
    }

    async Task SetCharacters(StorySceneMaster row, int turn)
    {
        try
        {
            // Rows count bodies from 1, the view from 0. A row with 0 gives -1, which the view
            // treats as no body.
            var actor = row.ActionBody - 1;
            _view.SetCharacterPosition(actor, row.BodyPosition);
            await SetCharacterAssets(row);
            if (turn != _row || IsGone)
                return;
            // Must precede the effects: a change of speaker puts the other figures back at their
            // default positions, which would undo the start of a slide. The perspective comes
            // first too, because an emotion icon's place depends on the body's scale.
            _view.SetSpeakerBody(row.SpeakerBodyNumber - 1);
            _view.SetPerspective(actor, row.Perspective);
            _view.HideEmotIcon();
            if (StoryFace.Of(row) is { } face)
                _view.SetFace(face.Body - 1, face.Motion);
            foreach (var effect in row.StorySceneEffectMasters ?? [])
                if (effect.TargetKind == TargetKindEnum.Body)
                    ApplyEffect(actor, effect);
                else if (effect.CommandKey == CommandKeyEnum.Shake)
                    _view.Shake(effect.CommandTime / 1000f);
            // Must follow the effects: a fade clears the figure's new mark, so this call leaves
            // its cover alone. Called earlier, it would show the figure in full before the fade.
            _view.ShowNewCharacters();
            // A picture over the stage hides the figures, so hide their emotion icons too.
            if (row.StillAssetName.Length > 0 || row.MovieAssetName.Length > 0)
                _view.HideEmotIcon();
        }
        finally
        {
            // Whatever went wrong, the story goes on.
            if (turn == _row)
                _blocked = false;
        }
    }

    Task SetCharacterAssets(StorySceneMaster row)
    {
        // The order gives the view's index: Body3 is index 2, which stands in the centre by
        // default.
        string[] bodies = [row.Body1, row.Body2, row.Body3, row.Body4, row.Body5];
        return Task.WhenAll(bodies.Select((name, index) => _view.SetCharacterSprite(index, name)).ToArray());
    }

    void ApplyEffect(int actionBodyIndex, StorySceneEffectMaster effect)
    {
        var value = effect.CommandValueE;
        // Commands without a case here, such as Wait, do nothing to a figure.
        switch (effect.CommandKey)
        {
            case CommandKeyEnum.FadeIn or CommandKeyEnum.FadeOut:
                _view.Fade(actionBodyIndex, effect.CommandKey, value);
                break;
            case CommandKeyEnum.SlideIn or CommandKeyEnum.SlideOut:
                _view.Slide(actionBodyIndex, effect.CommandKey, value, effect.CommandTime / 1000f);
                break;
            case CommandKeyEnum.EmotIcon:
                _view.SetEmotIcon(actionBodyIndex, value);
                break;
            case CommandKeyEnum.Action:
                _view.Animation(actionBodyIndex, "Action", value);
                break;
            case CommandKeyEnum.EmotAnimation:
                _view.Animation(actionBodyIndex, "Emot", value);
                break;
            case CommandKeyEnum.BattleEffect:
                // Not awaited, so loading the effect doesn't keep the barrier up.
                _view.BattleEffect(actionBodyIndex, effect.BattleEffectData).Forget();
                break;
        }
    }
}
