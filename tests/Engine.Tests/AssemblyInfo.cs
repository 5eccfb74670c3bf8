// One run of the game at a time: its state is static by design.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
