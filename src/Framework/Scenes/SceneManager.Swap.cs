using Mirel.Engine;
using Mirel.MVRP.Interface;
using Mirel.MVRP.View;

namespace Mirel.MVRP;

/// <summary>The transition between two screens of one group.</summary>
public partial class SceneManager
{
    /// <summary>The longest time, in seconds, that the old screen's last picture stays while the new screen isn't ready.</summary>
    const double LongestGap = .5;

    async Task Swap(ScenePrefabs target, bool addHistory, Action? assetPreloadProcess, string sceneValue)
    {
        LoadingSceneCode = target.Code;
        var data = await MakeAdditionalTransitionData(target.Code, _sceneSetting.PrevSceneCode);
        var old = ViewComponentManager.ViewComponents.ToArray();

        IEnumerable<ViewComponent> Left() => old.Where(v => !v.IsGone && !v.HideAfterOverlapping);
        await Phase<IViewComponentPrevHideTransition>(Left(), static t => t.PrevHideTransition());
        await Task.WhenAll(Left().Select(v => v.HideComponents()).ToArray());
        await Phase<IViewComponentAfterHideTransition>(Left(), static t => t.AfterHideTransition());
        // There is nothing to show between the old screen and the new one.
        Stage.Current.HoldPicture(LongestGap);
        var leaving = old.Where(v => !v.IsGone && !v.DestroyAfterTransition).ToArray();
        foreach (var component in leaving)
            component.Object.Destroy();
        // Objects are destroyed at the end of the frame. Wait for that: the old screen may clean up what the new one sets up.
        await Wait.Until(() => leaving.All(static v => v.IsGone));

        assetPreloadProcess?.Invoke();
        await PreSceneTransition();

        var shown = Make(target.BGPrefabs, SceneParent.BGCanvas)
            .Concat(Make(target.WorldPrefabs, SceneParent.WorldCamera))
            .Concat(Make(target.UIPrefabs, SceneParent.UICanvas))
            .ToArray();
        var animators = MakeAdditionalTransitionComponents(data);
        // These stay until the new screen covers them.
        var overlapped = old.Where(v => !v.IsGone && v.HideAfterOverlapping).ToArray();
        await Phase<IViewComponentPrevHideTransition>(overlapped, static t => t.PrevHideTransition());
        await InitAdditionalTransitionComponents(animators);
        await Phase<IViewComponentPrevShowTransition>(shown, static t => t.PrevShowTransition());
        await Stage.Current.Rehearse();
        Stage.Current.ReleasePicture();

        if (addHistory)
            AddSceneHistory(sceneValue);
        (ActiveSceneCode, LoadingSceneCode) = (target.Code, "");
        await Task.WhenAll(shown.Select(v => v.ShowComponents()));
        await StartAdditionalTransitionComponents(animators);
        EndPreTransitionAnimation = true;
        await Phase<IViewComponentAfterShowTransition>(shown, static t => t.AfterShowTransition());

        await Task.WhenAll(old.Where(v => !v.IsGone && v.HideAfterOverlapping).Select(v => v.HideComponents()).ToArray());
        await Phase<IViewComponentAfterHideTransition>(overlapped, static t => t.AfterHideTransition());
        foreach (var component in old.Where(v => !v.IsGone && v.DestroyAfterTransition))
            component.Object.Destroy();
    }

    static IEnumerable<ViewComponent> Make(List<ObjectTemplate> templates, SceneParent under) =>
        templates.Select(t => Make(t, GetSceneParentObj(under) ?? throw new InvalidOperationException($"The scene has no {under}.")));

    /// <summary>Adds a part of a screen to the scene. One without a view component appears and disappears without animation.</summary>
    protected static ViewComponent Make(ObjectTemplate template, SceneObject parent)
    {
        var copy = template.Copy(parent);
        copy.Name = template.Name;
        return copy.Get<ViewComponent>() ?? copy.Add(new ViewComponent());
    }

    /// <summary>Runs one step of a transition on all components that take part, at the same time.</summary>
    static Task Phase<T>(IEnumerable<ViewComponent> components, Func<T, Task> run)
        where T : class =>
        Task.WhenAll(components.Where(v => !v.IsGone).SelectMany(v => v.Object.GetAllInChildren<T>()).Select(run).ToArray());

    // --- extra animations

    async Task<List<PreTransitionData>> MakeAdditionalTransitionData(string nextSceneCode, string prevSceneCode)
    {
        var data = new List<PreTransitionData>();
        foreach (var script in _preTransitionScripts.GetValueOrDefault(nextSceneCode, []))
            if (await script.Run(SceneCodeStringToEnum(prevSceneCode)) is { } one)
                data.Add(one);
        return data;
    }

    /// <summary>These animations are optional, so one without an animator is skipped and logged.</summary>
    static TransitionAnimator[] MakeAdditionalTransitionComponents(List<PreTransitionData> data)
    {
        var animators = new List<TransitionAnimator>();
        foreach (var one in data)
        foreach (var template in one.Prefabs)
        {
            var copy = template.Copy(GetSceneParentObj(SceneParent.UICanvas));
            copy.Name = template.Name;
            if (copy.Get<TransitionAnimator>() is { } animator)
            {
                if (one.SceneCode == SceneCodes.EventMap)
                    animator.SetDataObject(one.DataObject);
                animators.Add(animator);
            }
            else
            {
                Log.Error($"{template.Name} has no transition animator.");
                copy.Destroy();
            }
        }
        return [.. animators];
    }

    static Task InitAdditionalTransitionComponents(TransitionAnimator[] animators) => Task.WhenAll(animators.Select(a => a.Init()));

    /// <summary>The frontmost animation plays first.</summary>
    static async Task StartAdditionalTransitionComponents(TransitionAnimator[] animators)
    {
        foreach (var animator in animators.Reverse())
            await animator.StartAnimation();
    }
}
