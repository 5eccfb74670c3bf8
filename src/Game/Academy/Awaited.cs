using Encore.Engine;

namespace Encore.Game;

// Names of the narrative until their own files stand: delete a line when its type arrives.
public class NActivityController : Component
{
    public NActivityData? data;
    public virtual void Init() { }
    public NActivityController? GenerateInstance(SceneObject? parent) => data?.ControllerTemplate?.Instantiate<NActivityController>(parent);
}
public class NActorActivityController : NActivityController;
public class NInteractionController : Component;
public class NStageController : Component;
public class ZevraFlowchart : Component;
public class ZevraCharacter : Component { public string NameText { get; init; } = ""; }
public enum TutorialKeys { None = 0 }
public static class TutorialManager { public static bool Triggered(TutorialKeys key) => false; public static bool Finished(TutorialKeys key) => true; }
