/*
 * Sets up what tests of single components share: a HeadlessGame with frames of .02 seconds and a
 * Canvas in its active scene. Subclasses add parts with Show and send pointer events with Press,
 * Release and Push. These step the game themselves, so the effect can be read straight after the
 * call.
 */
using System.Numerics;
using Mirel.Engine;
using Tarvo.Shared;

namespace Tarvo.Client.Tests;

/// <summary>A headless game with an empty screen to put objects on, and an audio source above them.</summary>
public abstract class GameTest : IDisposable
{
    protected GameTest()
    {
        Game = new HeadlessGame { FrameTime = .02 };
        ClientStart.Prepare();
        Screen = new Canvas().With(Audio);
        Game.Stage.Scenes.Active.Place(Screen);
    }

    protected HeadlessGame Game { get; }
    protected Canvas Screen { get; }
    protected AudioSource Audio { get; } = new();

    protected T Show<T>(T part)
        where T : Component
    {
        Screen.Put(part);
        Game.Step(2);
        return part;
    }

    /// <summary>Presses without releasing.</summary>
    protected void Press(SceneObject thing) => Push(WindowEventKind.PointerDown, thing.Place.ToWorld(thing.Place.Box.Center));

    protected void Release(SceneObject thing) => Push(WindowEventKind.PointerUp, thing.Place.ToWorld(thing.Place.Box.Center));

    protected void Push(WindowEventKind kind, Vector2 at)
    {
        // World Y is mirrored for the window event: a point at height 100 is sent as
        // ReferenceHeight - 100.
        Game.Stage.Input.Push(new WindowEvent(kind, at.X, Mirel.Engine.Screen.ReferenceHeight - at.Y));
        Game.Step();
    }

    public virtual void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }
}
