using Encore.Engine;

namespace Encore.Game;

/// <summary>The player's lessons, put together from the table.</summary>
internal static class Lessons
{
    /// <summary>The set of those who began before a save named one.</summary>
    private const string FirstSet = "town";

    /// <summary>The player's set. Somebody who has not begun yet gets that of new players, and keeps it.</summary>
    public static LessonSet Set
    {
        get
        {
            var catalogue = LessonCatalogue.Instance;
            var name = SaveManager.GetPersistentVariable(SaveVariables.LessonSet, "")!;
            if (name.Length == 0) SaveManager.SetPersistentVariable(SaveVariables.LessonSet, name = TutorialManager.AnyFinished() ? FirstSet : catalogue.newPlayers);
            return catalogue.Find(name) ?? catalogue.Find(FirstSet)!;
        }
    }

    /// <summary>The classes that the table can name and conversations can call.</summary>
    public static void DeclareBlocks()
    {
        SceneOperations.Allow<TutorialStartBlock2>();
        SceneOperations.Allow<TutorialGachaBlock2>();
        SceneOperations.Allow<TutorialRepairBlock2>();
        SceneOperations.Allow<TutorialConcertEventBlock>();
        SceneOperations.Allow<TutorialConcertBlock2>();
        SceneOperations.Allow<TutorialDecorateBlock2>();
        SceneOperations.Allow<TutorialRequestBlock2>();
        SceneOperations.Allow<TutorialEndBlock2>();
        SceneOperations.Allow<TutorialNewLocationBlock>();
        SceneOperations.Allow<TutorialStartBlock>();
        SceneOperations.Allow<TutorialGacha>();
        SceneOperations.Allow<TutorialRepairBlock>();
        SceneOperations.Allow<TutorialConcertBlock>();
        SceneOperations.Allow<TutorialDecorateBlock>();
        SceneOperations.Allow<TutorialRequestBlock>();
        SceneOperations.Allow<TutorialEndBlock>();
    }

    public static SceneObject Declare(ZTTutorialController controller)
    {
        var lessons = new SceneObject("Lessons") { Children = { HandsScreen.Declare(controller) } };
        foreach (var plan in Set.lessons) lessons.Children.Add(new SceneObject(plan.key.ToString()) { Components = { Make(plan) } });
        return lessons;
    }

    private static ZTTutorialBlock Make(LessonPlan plan)
    {
        if (SceneOperations.FindType(plan.block) is not { IsAbstract: false } type || Activator.CreateInstance(type) is not ZTTutorialBlock lesson)
            throw new InvalidOperationException($"There is no lesson called \"{plan.block}\".");
        (lesson.key, lesson.Plan) = (plan.key, plan);
        return lesson;
    }
}
