export * from './nearby';
export * from './slots';
export * from './sportList';
export * from './venuePage';
